import { type NexilAction, NexilFSAType, type Payloads } from "../actions";

type Handler<State, Payload> = (state: State, payload: Payload, ack?: number) => State;

export type Handlers<State> = { [Key in keyof Payloads]?: Handler<State, Payloads[Key]> };

/** Handlers are named by the keys of `NexilFSAType`. Unless they say otherwise, another user starts from the initial state. */
export function createReducer<State>(initialState: State, handlers: Handlers<State>) {
  const startAnew = () => initialState;
  const byType = new Map(
    Object.entries({ connectionUserChanged: startAnew, connectionUserLeft: startAnew, ...handlers }).map(
      ([key, handler]) => [NexilFSAType[key as keyof Payloads], handler as Handler<State, unknown>],
    ),
  );
  return (
    state: State = initialState,
    { type, payload, ack }: Partial<NexilAction> & { type: string },
  ): State => byType.get(type)?.(state, payload, ack) ?? state;
}
