import type { Dispatch } from "redux";
import type { NexilAction } from "../actions";
import { RpcRunner } from "../connection/RpcRunner";
import { type RootState, selectNexil } from "../selectors/slice";
import type { NexilState } from "../types";

export type NexilThunk<Result> = (dispatch: Dispatch, getState: () => RootState) => Promise<Result>;

interface ThunkContext {
  dispatch(action: NexilAction): void;
  /** Runs another thunk. */
  run<Result>(thunk: NexilThunk<Result>): Promise<Result>;
  rpc: RpcRunner;
  /** The chat's slice. */
  getState(): NexilState;
  getRootState(): RootState;
}

export function createThunk<Payload extends unknown[], Result>(
  body: (context: ThunkContext, ...payload: Payload) => Promise<Result>,
): (...payload: Payload) => NexilThunk<Result> {
  return (...payload) =>
    (dispatch, getRootState) =>
      body(
        {
          dispatch,
          run: (thunk) => thunk(dispatch, getRootState),
          rpc: new RpcRunner(dispatch),
          getState: () => selectNexil(getRootState()),
          getRootState,
        },
        ...payload,
      );
}
