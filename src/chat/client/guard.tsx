import { type ComponentType, useSyncExternalStore } from "react";
import { select, useSelector } from "src/core";
import type { SagaGenerator } from "typed-redux-saga";
import { ChatSDKStatus, ChatStatus } from "../constants";
import { selectChatStatus } from "../selectors";
import type { GuardedStatus, GuardOptions } from "../types";
import { ChatSDKLoader, getChatSDKStatus } from "./ChatSDKLoader";

/** For what also goes on while the connection is opened, as it mostly is when somebody comes back. */
export const ALSO_CONNECTING: GuardOptions = { guardOnly: [ChatStatus.BANNED, ChatStatus.UNAUTHENTICATED] };

const GUARDED_BY_DEFAULT = [ChatStatus.BANNED, ChatStatus.UNAUTHENTICATED, ChatStatus.LOADING];

function validateGuardOptions(guardOnly: readonly GuardedStatus[]): void {
  if (guardOnly.includes(ChatStatus.ACTIVE) || guardOnly.includes(ChatSDKStatus.SDK_INITIALIZED)) {
    throw new Error("Cannot guard against active chat status.");
  }
}

function getGuardingStatuses({ guardOnly = GUARDED_BY_DEFAULT }: GuardOptions = {}): GuardedStatus[] {
  validateGuardOptions(guardOnly);
  return [ChatStatus.MAINTENANCE, ChatSDKStatus.SDK_NOT_INITIALIZED, ...guardOnly];
}

function findFailingStatus(
  statuses: readonly GuardedStatus[],
  options?: GuardOptions,
): GuardedStatus | undefined {
  const guarded = getGuardingStatuses(options);
  return statuses.find((status) => guarded.includes(status));
}

/** The same saga, which ends at once and silently while the chat cannot be used. */
export const withChatGuardSaga = <Args extends unknown[], Result>(
  worker: (...args: Args) => SagaGenerator<Result>,
  options?: GuardOptions,
) =>
  function* higherOrderSaga(...args: Args): SagaGenerator<Result | undefined> {
    const failing = findFailingStatus([yield* select(selectChatStatus), getChatSDKStatus()], options);
    return failing ? undefined : yield* worker(...args);
  };

const followLoader = (onChange: () => void) => ChatSDKLoader.instance.onStatusChange(onChange);

export const useChatSDKStatus = () => useSyncExternalStore(followLoader, getChatSDKStatus);

export const useChatStatus = () => [useSelector(selectChatStatus), useChatSDKStatus()] as const;

/** Draws the component while the chat can be used; else the fallback, which is told why not. */
export function withChatGuardHOC<Props extends object>(
  Component: ComponentType<Props>,
  Fallback?: ComponentType<NoInfer<Props> & { chatStatus: GuardedStatus }>,
  options?: GuardOptions,
) {
  return function ChatGuard(props: Props) {
    const failing = findFailingStatus(useChatStatus(), options);
    if (!failing) {
      return <Component {...props} />;
    }
    return Fallback ? <Fallback {...props} chatStatus={failing} /> : null;
  };
}
