import { useEffect } from "react";
import { MainRoutes, type navigationRef } from "src/navigation";
import { appLifecycle } from "src/platform/appLifecycle";
import { appWindow } from "src/platform/appWindow";
import { Dimensions } from "src/theme";

/** Milliseconds after which a window has found its size. */
const REST = 500;

/** What is drawn keeps the sizes of the start. In a window of another width the app starts anew, once nobody loses anything by it. */
export function useNewWidth(ref: typeof navigationRef): void {
  useEffect(() => {
    let width = Dimensions.screenWidth;
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      const isOnTab = ref.isReady() && ref.getRootState()?.routes.at(-1)?.name === MainRoutes.TAB;
      if (width !== Dimensions.screenWidth && isOnTab && appLifecycle.currentState() === "active") {
        appLifecycle.restart();
      }
    };
    const lookSoon = () => {
      clearTimeout(timer);
      timer = setTimeout(look, REST);
    };
    const stops = [
      appWindow.onResize((next) => {
        width = next;
        lookSoon();
      }),
      appLifecycle.onStateChange(lookSoon),
      ref.addListener("state", lookSoon),
    ];
    return () => {
      clearTimeout(timer);
      stops.forEach((stop) => void stop?.());
    };
  }, [ref]);
}
