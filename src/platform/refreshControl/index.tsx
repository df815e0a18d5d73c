import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { systemTexts } from "../browser/texts.ts";
import { followPulls } from "./pull.ts";
import type { RefreshControlProps } from "./types.ts";

export type * from "./types.ts";

const HELD = 48;

/** The toolkit of the browser has none of its own: a finger or the mouse pulls the list down here. */
export function RefreshControl({ refreshing, onRefresh, tintColor, style, children }: RefreshControlProps) {
  const frame = useRef<View>(null);
  const refresh = useRef(onRefresh);
  refresh.current = onRefresh;
  const [offset, setOffset] = useState(0);
  useEffect(() => {
    const element = frame.current as unknown as HTMLElement | null;
    return element
      ? followPulls(element, { onMove: setOffset, onRefresh: () => refresh.current() })
      : undefined;
  }, []);

  const shown = refreshing ? Math.max(offset, HELD) : offset;
  return (
    <View ref={frame} style={[styles.frame, style]}>
      {shown > 0 && (
        <View style={[styles.indicator, { height: shown }]}>
          <ActivityIndicator
            aria-label={systemTexts().refreshing}
            aria-hidden={!refreshing}
            animating={refreshing}
            hidesWhenStopped={false}
            color={tintColor}
          />
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: "hidden" },
  indicator: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
