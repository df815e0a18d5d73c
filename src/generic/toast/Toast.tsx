import { useEffect, useSyncExternalStore } from "react";
import { StyleSheet } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Dimensions } from "src/theme";
import { type ShownToast, toastService } from "./service";
import { InfoToast, toasts } from "./toasts";
import type { ToastType } from "./types";

const DURATION = 180;
/** Clears the tab bar. */
const BOTTOM_OFFSET = 72;
const TOP_OFFSET = Dimensions.primarySpacing;
const TRAVEL = 24;

const isKnown = (type: string): type is ToastType => Object.hasOwn(toasts, type);

function ToastOnScreen({ record, isVisible }: ShownToast) {
  const { text1, text2, props, position = "bottom", topOffset = TOP_OFFSET } = record;
  const insets = useSafeAreaInsets();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withTiming(isVisible ? 1 : 0, { duration: DURATION });
  }, [isVisible, progress]);

  const isTop = position === "top";
  const animatedStyle = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateY: (1 - progress.value) * (isTop ? -TRAVEL : TRAVEL) }],
  }));
  const place = isTop ? { top: insets.top + topOffset } : { bottom: insets.bottom + BOTTOM_OFFSET };
  const Renderer = isKnown(record.type) ? toasts[record.type] : InfoToast;
  return (
    <Animated.View role="alert" style={[styles.toast, place, animatedStyle]}>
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
