import { type RefObject, useCallback, useEffect, useLayoutEffect, useRef, useState } from "react";
import { guardAfterFrame } from "../backButton/browserBack.ts";
import { simulation } from "../browser/simulation.ts";
import { canGoBackWithin, followMoves, type Move, readAddress } from "./navigationEvents.ts";
import { addressOf, isSafeAddress, preparePage, readReport, TEXT_PAGE } from "./pages.ts";
import type { WebViewHandle, WebViewProps } from "./types.ts";
import { type ShownPage, usePages } from "./usePages.ts";

export type Status = "loading" | "shown" | { failure: string };

interface Frame {
  element: RefObject<HTMLIFrameElement | null>;
  page: ShownPage;
  status: Status;
  onLoad(): void;
  handle: WebViewHandle;
}

/** Not every browser tells of a page that could not be reached: after the first time it is asked for, after the second given up. */
const TIME_TO_DOUBT = 5_000;
const TIME_TO_LOAD = 30_000;

/** A browser shows its own error page in silence; asking once more tells whether the address can be reached. */
async function findFailure(address: string): Promise<string | null> {
  if (simulation.settings.get().connection === "offline") {
    return "The device is offline";
  }
  try {
    await fetch(address, { method: "HEAD", mode: "no-cors" });
    return null;
  } catch (error) {
    return String(error);
  }
}

/** Follows the page in the frame and decides with the app where it may go. */
export function useFrame(props: WebViewProps): Frame {
  const { shown, canGoBack, open, back, reload } = usePages(props.source);
  const address = addressOf(shown.source);
  const isText = "html" in shown.source;

  const element = useRef<HTMLIFrameElement>(null);
  const loads = useRef({ page: -1, count: 0 });
  const handedOver = useRef(-1);
  const isStopped = useRef(false);
  const latest = useRef(props);
  latest.current = props;
  const [known, setKnown] = useState<{ page: number; status: Status }>({ page: -1, status: "loading" });

  /** Answers whether the app lets the page go there. */
  const report = useCallback(
    (url: string, loading: boolean): boolean => {
      isStopped.current = false;
      const hasSteps =
        canGoBack || loads.current.count > 1 || canGoBackWithin(element.current?.contentWindow);
      latest.current.onNavigation?.({ url, canGoBack: hasSteps, loading });
      return !isStopped.current;
    },
    [canGoBack],
  );

  const goTo = useCallback(
    (url: string) => {
      const isWanted = latest.current.onShouldStartLoad?.({ url, mainDocumentURL: url }) !== false;
      if (isWanted && isSafeAddress(url) && report(url, true)) {
        open(url);
      }
    },
    [open, report],
  );

  const decide = ({ url, withinPage }: Move): boolean => {
    if (!withinPage) {
      goTo(url);
    }
    return withinPage && report(url, false);
  };

  const fail = useCallback((page: number, failure: string) => {
    setKnown({ page, status: { failure } });
    latest.current.onError?.(failure);
  }, []);

  const onLoad = async () => {
    const inside = element.current?.contentWindow;
    const { id, source } = shown;
    if ("html" in source && handedOver.current !== id) {
      handedOver.current = id;
      inside?.postMessage({ page: preparePage(source) }, "*");
      return;
    }
    loads.current = { page: id, count: loads.current.page === id ? loads.current.count + 1 : 1 };
    const reached = isText ? address : readAddress(inside);
    if (!isText && inside && reached !== null) {
      const postMessage = (text: unknown) => latest.current.onMessage?.(String(text));
      Object.assign(inside, { ReactNativeWebView: { postMessage } });
      followMoves(inside, decide);
    }
    const failure = reached === null && loads.current.count === 1 ? await findFailure(address) : null;
    if (failure) {
      fail(id, failure);
      return;
    }
    setKnown({ page: id, status: "shown" });
    report(reached ?? (loads.current.count === 1 ? address : "about:blank"), false);
    latest.current.onLoad?.();
  };

  useEffect(() => {
    if (!isText && !isSafeAddress(address)) {
      fail(shown.id, "Not a web address");
    }
  }, [isText, address, shown.id, fail]);

  const status = known.page === shown.id ? known.status : "loading";
  useEffect(() => {
    if (status !== "loading") {
      return;
    }
    let isWanted = true;
    const giveUp = (failure: string | null) => isWanted && failure && fail(shown.id, failure);
    const doubt = setTimeout(
      async () => giveUp(await findFailure(isText ? TEXT_PAGE : address)),
      TIME_TO_DOUBT,
    );
    const limit = setTimeout(giveUp, TIME_TO_LOAD, "The page took too long to load");
    return () => {
      isWanted = false;
      clearTimeout(doubt);
      clearTimeout(limit);
    };
  }, [status, isText, address, shown.id, fail]);

  useEffect(() => guardAfterFrame, []);

  // Registered before the page's first script can speak.
  useLayoutEffect(() => {
    const onMessage = (event: MessageEvent) => {
      const { source } = event;
      const content = source && source === element.current?.contentWindow ? readReport(event) : null;
      if (content && "message" in content) {
        latest.current.onMessage?.(content.message);
      } else if (content) {
        goTo(content.goesTo);
      }
    };
    window.addEventListener("message", onMessage);
    return () => window.removeEventListener("message", onMessage);
  }, [goTo]);

  const handle: WebViewHandle = {
    stopLoading() {
      isStopped.current = true;
    },
    reload,
    goBack() {
      // Steps that the page took by itself are in the browser's history.
      if (canGoBackWithin(element.current?.contentWindow)) {
        history.back();
      } else if (loads.current.count > 1) {
        loads.current.count -= 2;
        history.back();
      } else {
        back();
      }
    },
    injectJavaScript: (script) => element.current?.contentWindow?.postMessage({ run: script }, "*"),
  };
  return { element, page: shown, status, onLoad, handle };
}
