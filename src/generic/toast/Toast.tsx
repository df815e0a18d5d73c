import { useEffect, useState, useSyncExternalStore } from "react";
import { Animated, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { addTestID } from "src/core";
import { glide, useAnnouncement } from "src/kit";
import { Dimensions } from "src/theme";
import { type ShownToast, toastService } from "./service";
import { InfoToast, toasts } from "./toasts";
import type { ToastType } from "./types";

/** Clears the tab bar. */
const BOTTOM_OFFSET = 72;
const TOP_OFFSET = Dimensions.primarySpacing;
const TRAVEL = 24;

const isKnown = (type: string): type is ToastType => Object.hasOwn(toasts, type);

function ToastOnScreen({ record, isVisible }: ShownToast) {
  const { text1, text2, props, position = "bottom", topOffset = TOP_OFFSET } = record;
  const insets = useSafeAreaInsets();
  const [appearance] = useState(() => new Animated.Value(0));
  useEffect(() => glide(appearance, isVisible ? 1 : 0), [appearance, isVisible]);

  useAnnouncement([text1, text2].filter(Boolean).join(". "));

  const isTop = position === "top";
  const translateY = appearance.interpolate({
    inputRange: [0, 1],
    outputRange: [isTop ? -TRAVEL : TRAVEL, 0],
  });
  const place = isTop ? { top: insets.top + topOffset } : { bottom: insets.bottom + BOTTOM_OFFSET };
  const Renderer = isKnown(record.type) ? toasts[record.type] : InfoToast;
  return (
    <Animated.View
      {...addTestID("toast")}
      style={[styles.toast, place, { opacity: appearance, transform: [{ translateY }] }]}
    >
      <Renderer text1={text1} text2={text2} props={props} isVisible={isVisible} />
    </Animated.View>
  );
}

/** The place of toasts, above every screen. Mounted once. */
function ToastHost() {
  const toast = useSyncExternalStore(toastService.subscribe, toastService.getShown, toastService.getShown);
  return toast && <ToastOnScreen key={toast.id} {...toast} />;
}

export const Toast = Object.assign(ToastHost, { show: toastService.show, hide: toastService.hide });

const styles = StyleSheet.create({
  toast: {
    position: "absolute",
    start: 0,
    end: 0,
    alignItems: "center",
    pointerEvents: "box-none",
    zIndex: 10,
  },
});
