import { now } from "src/core";
import {
  getRpcType,
  type NexilAction,
  type Rpc,
  type RpcRequest,
  type SocketCall,
  WIRE_NAMES,
} from "../actions";
import { NexilPublicErrorCode } from "../constants";
import { NexilError } from "../errors";
import { readReply } from "../reading";
import { AckManager } from "./AckManager";
import { SocketManager } from "./SocketManager";

type RpcResult<Name extends SocketCall> =
  { response: Rpc[Name]["response"]; error?: undefined } | { response?: undefined; error: NexilError };

/** Brackets each call with its request action and its success or failure action, all with the call's number. */
export class RpcRunner {
  constructor(private readonly dispatch: (action: NexilAction) => unknown) {}

  /**
   * A failed call does not throw: its result has an `error` in place of a `response`. What has to be known before anything is
   * sent is found out by `check`, which throws to end the call.
   */
  async run<Name extends SocketCall>(
    name: Name,
    call: RpcRequest<Name>,
    check?: () => Promise<void>,
  ): Promise<RpcResult<Name>> {
    const ack = AckManager.instance.nextAck();
    const settle = (step: "success" | "failure", outcome: object) =>
      this.dispatch({
        type: getRpcType(name, step),
        payload: { ...call, ...outcome, settledAt: now() },
        ack,
      });

    this.dispatch({ type: getRpcType(name, "request"), payload: call, ack });
    try {
      if (check) {
        await check();
      }
      const connection = SocketManager.instance.getConnectedSocket();
      if (!connection) {
        throw new NexilError(
          "Skipping rpc request due to missing connection",
          NexilPublicErrorCode.CONNECTION_ERROR,
        );
      }
      // The reply must be in the store before the event that follows it, which may change what it brought.
      const onReply = (reply: unknown) => {
        const response = readReply(name, reply);
        settle("success", { response });
        return response;
      };
      return { response: await connection.request(WIRE_NAMES[name], call.request, ack, onReply) };
    } catch (failure) {
      const error = NexilError.from(failure);
      settle("failure", { error: error.toState() });
      return { error };
    }
  }
}
