import { now, withoutDictationMark } from "src/core";
import { NexilFSA } from "../actions";
import { NexilClientConfig } from "../config";
import {
  type NegotiationState,
  NexilPrivateErrorCode,
  NexilPublicErrorCode,
  type PhoneNumberViewType,
} from "../constants";
import { NexilError } from "../errors";
import { findIn, lastOf } from "../messageLog";
import { getPossibleNegotiationNextStates } from "../negotiation";
import { getRoomKey, isForAnotherContact, isMessageRetryable } from "../rules";
import { selectActiveRoom } from "../selectors";
import { selectNexil } from "../selectors/slice";
import type {
  Calls,
  MessageContent,
  NegotiationInfo,
  NexilState,
  SendResult,
  UnconfirmedMessage,
} from "../types";
import { createThunk } from "./createThunk";
import { loadAdsByXID } from "./lookups";
import { inActiveRoom, loadRoom } from "./roomLoading";

type Outgoing = Calls["send_message"]["request"] & {
  /** Whom the message is for, while it has no room. */
  contactXID?: string;
};

/** Call numbers begin again with each connection, while an undelivered message stays. */
let placeholderCount = 0;

function generatePlaceholderMessage(state: NexilState, outgoing: Outgoing): UnconfirmedMessage | undefined {
  const { adXID, roomXID, content, contactXID } = outgoing;
  const { userXID } = state.connection;
  if (!userXID || !isMessageRetryable(content)) {
    return undefined;
  }
  const standing = roomXID ? state.rooms.roomsByXID[roomXID]?.roomFields?.negotiation : undefined;
  const sentAfter = lastOf(state.messages.messagesByRoom[roomXID ?? adXID])?.createdAt ?? 0;
  const createdAt = Math.max(sentAfter + 1, now());
  placeholderCount += 1;
  return {
    xid: `placeholder-${placeholderCount}`,
    roomXID: roomXID ?? adXID,
    senderXID: userXID,
    content: content.negotiation ? { negotiation: { ...standing, ...content.negotiation } } : content,
    written: content,
    createdAt,
    updatedAt: createdAt,
    sending: true,
    warning: false,
    sentAfter,
    draftContactXID: roomXID ? undefined : contactXID,
  };
}

export const sendMessage = createThunk(
  async (
    { rpc, run, getState },
    outgoing: Outgoing,
    check?: () => Promise<void>,
  ): Promise<SendResult | undefined> => {
    const { contactXID, ...request } = outgoing;
    const draft = !request.roomXID && contactXID ? { adXID: request.adXID, contactXID } : undefined;
    const placeholder = generatePlaceholderMessage(getState(), outgoing);
    const call = { request, locals: { placeholder, draft } };
    const { response, error } = await rpc.run("sendMessage", call, check);
    if (error?.code === NexilPrivateErrorCode.OUTDATED) {
      return { obstacle: "offer changed" };
    }
    if (error?.code === NexilPublicErrorCode.BAD_REQUEST) {
      // Nobody tells an open room that its ad went offline; the ad itself says why the message was refused.
      await run(loadAdsByXID({ adXIDs: [request.adXID], maxAge: 0 }));
    }
    if (response && !getState().rooms.roomsByXID[response.roomXID]) {
      await run(loadRoom({ roomXID: response.roomXID }));
    }
    if (error?.code === NexilPrivateErrorCode.TIMEOUT && request.content.negotiation) {
      // The service tells only the other side where the two stand now, and this one in the answer that is missing.
      await run(loadRoom({ roomXID: request.roomXID, adXID: request.adXID, contactXID }));
    }
    return response && { trackingActions: response.trackingActions };
  },
);

export const sendActiveRoomMessage = createThunk(({ run }, { content }: { content: MessageContent }) =>
  run(
    inActiveRoom(({ adXID, xid, contactXID }) =>
      run(sendMessage({ adXID, roomXID: xid ?? undefined, contactXID, content })),
    ),
  ),
);

export const sendActiveRoomTextMessage = createThunk(async ({ run }, { message }: { message: string }) => {
  const text = withoutDictationMark(message).trim();
  return text ? run(sendActiveRoomMessage({ content: { text } })) : undefined;
});

export const sendActiveRoomLocationMessage = createThunk(
  ({ run }, { location }: { location: { lat: number; lng: number } }) =>
    run(sendActiveRoomMessage({ content: { location } })),
);

export const sendPhoneViewMessage = createThunk(
  async ({ run }, { adXID, linkType }: { adXID?: string; linkType?: PhoneNumberViewType }) =>
    adXID && linkType && !NexilClientConfig.get().disablePhoneViewMessages
      ? run(sendMessage({ adXID, content: { phoneview: { type: linkType } } }))
      : undefined,
);

type NegotiationActions = Partial<
  Record<NegotiationState, (value?: number) => Promise<SendResult | undefined>>
>;

/** An answer names no amount: it means the offer that stands when it arrives, which must be the one that was seen. */
const findObstacle = createThunk(
  async (
    { run, getState },
    { roomXID, seen }: { roomXID: string; seen?: NegotiationInfo },
  ): Promise<SendResult["obstacle"]> => {
    if (!(await run(loadRoom({ roomXID })))) {
      return "offer unknown";
    }
    const standing = getState().rooms.roomsByXID[roomXID]?.roomFields?.negotiation;
    return standing?.value === seen?.value ? undefined : "offer changed";
  },
);

/** One function for each move that the user may make in the active room. */
export const getNegotiationActions = createThunk(
  async ({ run, getRootState }): Promise<NegotiationActions> => {
    const room = selectActiveRoom(getRootState());
    const states = room
      ? getPossibleNegotiationNextStates({
          lastNegotiation: room.roomFields?.negotiation,
          nextSender: room.myRole,
        })
      : [];
    const move = (state: NegotiationState) => async (value?: number) => {
      if (value || !room?.xid) {
        return run(sendActiveRoomMessage({ content: { negotiation: { state, ...(value && { value }) } } }));
      }
      const { adXID, xid: roomXID, roomFields } = room;
      const check = async () => {
        const obstacle = await run(findObstacle({ roomXID, seen: roomFields?.negotiation }));
        if (obstacle) {
          const isOutdated = obstacle === "offer changed";
          throw new NexilError(
            obstacle,
            isOutdated ? NexilPrivateErrorCode.OUTDATED : NexilPublicErrorCode.CONNECTION_ERROR,
          );
        }
      };
      return run(sendMessage({ adXID, roomXID, content: { negotiation: { state } } }, check));
    };
    return Object.fromEntries(states.map((state) => [state, move(state)]));
  },
);

const selectUndeliveredMessage = (root: unknown, messageXID?: string) => {
  const room = selectActiveRoom(root);
  const message = selectNexil(root).messages.unconfirmed.find(
    ({ xid, error }) => xid === messageXID && error,
  );
  return room && message?.roomXID === getRoomKey(room) && !isForAnotherContact(message, room)
    ? message
    : undefined;
};

/** Answers the message that it took out of the active room. */
export const deleteUndeliveredMessage = createThunk(
  async ({ dispatch, getRootState }, { messageXID }: { messageXID?: string }) => {
    const message = selectUndeliveredMessage(getRootState(), messageXID);
    if (message) {
      dispatch(NexilFSA.deleteUndeliveredMessage({ xid: message.xid, roomXID: message.roomXID }));
    }
    return message;
  },
);

export const retrySendUndeliveredMessage = createThunk(
  async ({ run, getRootState }, payload: { messageXID?: string }): Promise<SendResult | undefined> => {
    const message = selectUndeliveredMessage(getRootState(), payload.messageXID);
    const { negotiation } = message?.written ?? {};
    const isAnswer = message && negotiation && !negotiation.value;
    const obstacle =
      isAnswer && (await run(findObstacle({ roomXID: message.roomXID, seen: message.content.negotiation })));
    if (obstacle) {
      return { obstacle };
    }
    const taken = await run(deleteUndeliveredMessage(payload));
    return taken && run(sendActiveRoomMessage({ content: taken.written }));
  },
);

/** Withdraws one of the user's own messages in the active room. Answers whether the service did it. */
export const unsendMessage = createThunk(
  async ({ rpc, getState }, { messageXID }: { messageXID?: string }) => {
    const {
      rooms: { activeRoomXID: roomXID },
      messages,
      connection,
    } = getState();
    const message = roomXID ? findIn(messages.messagesByRoom[roomXID], messageXID) : undefined;
    if (!message || message.senderXID !== connection.userXID) {
      return false;
    }
    const request = { messageXID: message.xid, messageFields: { isUnsent: true } };
    return !(await rpc.run("updateMessageFields", { request, locals: { roomXID: message.roomXID } })).error;
  },
);
