import { buffers, type EventChannel, eventChannel } from "redux-saga";
import { io } from "socket.io-client";
import { AppStates, LIVE_SCORES } from "src/core";
import type { CricketMatchesData } from "../types";
import { type CricketWidgetAction, setConnected, setCricketWidgetData, setError } from "./actions";

/** The one connection to the live-score service. */
export class SocketManager {
  // Without its own manager it would share the chat's, where both have one address.
  private readonly socket = io(LIVE_SCORES.url, { autoConnect: false, forceNew: true });

  /** Connects, and tells what the service says as actions. Closing the channel closes the socket. */
  initialize(): EventChannel<CricketWidgetAction> {
    return eventChannel<CricketWidgetAction>((emit) => {
      const emitData = (data?: CricketMatchesData | null) => emit(setCricketWidgetData(data ?? {}));
      this.socket
        .on("connect", () => emit(setConnected()))
        .on("connect_error", () => emit(setError()))
        .on("initialData", emitData)
        .on("matchUpdate", emitData)
        .connect();
      return () => void this.socket.close();
    }, buffers.expanding());
  }

  handleAppStateChange(state: string): void {
    if (state === AppStates.BACKGROUND && this.socket.connected) {
      this.socket.disconnect();
    } else if (state === AppStates.ACTIVE) {
      this.socket.connect();
    }
  }
}
