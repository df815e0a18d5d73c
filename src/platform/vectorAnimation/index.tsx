import { useEffect, useRef } from "react";
import { View } from "react-native";
import type { VectorAnimationProps } from "./types.ts";

export type * from "./types.ts";

/** An animation is decoration: when its player does not arrive, its place stays empty. */
const leaveOut = (error: unknown) => console.warn("The animation player could not be loaded", error);

export function VectorAnimation({ source, style }: VectorAnimationProps) {
  const view = useRef<View>(null);

  useEffect(() => {
    let stop: (() => void) | undefined;
    let isGone = false;
    import("lottie-web/build/player/lottie_light").then(({ default: player }) => {
      const container: unknown = view.current;
      if (isGone || !(container instanceof Element)) {
        return;
      }
      // The player writes into the document that it is given.
      const animationData = structuredClone(source);
      const animation = player.loadAnimation({ container, animationData, renderer: "svg", loop: true });
      stop = () => animation.destroy();
    }, leaveOut);
    return () => {
      isGone = true;
      stop?.();
    };
  }, [source]);

  return <View ref={view} style={style} aria-hidden />;
}
