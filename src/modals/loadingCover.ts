import { StackActions } from "@react-navigation/native";
import {
  getRootState,
  ModalRoutes,
  navigationDispatch,
  type ParamsArgument,
  pushAction,
  type RouteName,
  replaceAction,
} from "src/navigation";
import type { SagaGenerator } from "typed-redux-saga";

/** A loading screen that covers the app while somebody works. Its owner alone closes it. */
export interface LoadingCover {
  /** False once it is gone: closed, replaced, or left by the user, who then shouldn't be taken anywhere. */
  isOpen(): boolean;
  /** Removes this cover wherever it stands, and nothing else. */
  close(): void;
  /** Opens a screen in its place. Does nothing when the cover is gone. */
  replace<Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>): void;
}

type Work<Result> = (cover: LoadingCover) => SagaGenerator<Result>;

const isInStack = (key: string | undefined): boolean =>
  getRootState()?.routes.some((route) => route.key === key) ?? false;

function openCover<Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>): LoadingCover {
  const isReady = getRootState() !== undefined;
  if (isReady) {
    navigationDispatch((state) => ({ ...pushAction(name, ...params), target: state.key }));
  }
  const top = getRootState()?.routes.at(-1);
  const key = top?.name === name ? top.key : undefined;
  const isOpen = () => isInStack(key);
  return {
    isOpen,
    close() {
      if (isOpen()) {
        navigationDispatch(() => ({ ...StackActions.pop(), source: key }));
      }
    },
    replace(next, ...nextParams) {
      if (isOpen()) {
        navigationDispatch(() => ({ ...replaceAction(next, ...nextParams), source: key }));
      }
    },
  };
}

/** Covers the screen with a text. The user may go back. */
const openLoadingModal = (text?: string): LoadingCover => openCover(ModalRoutes.LOADING_MODAL, { text });

/** Covers the screen until the work is done; the user cannot leave it. */
export const openResourceLoadingModal = (): LoadingCover => openCover(ModalRoutes.RESOURCE_LOADING);

/** Closes the cover when the work ends in whatever way: done, failed or cancelled. */
function* coverWhile<Result>(open: () => LoadingCover, work: Work<Result>): SagaGenerator<Result> {
  const cover = open();
  try {
    return yield* work(cover);
  } finally {
    cover.close();
  }
}

/** Shows the loading modal with its text while a saga works. */
export const withLoadingModal = <Result>(text: string | undefined, work: Work<Result>) =>
  coverWhile(() => openLoadingModal(text), work);

/** Keeps the user on the loading screen while a saga works. */
export const withResourceLoadingModal = <Result>(work: Work<Result>) =>
  coverWhile(openResourceLoadingModal, work);
