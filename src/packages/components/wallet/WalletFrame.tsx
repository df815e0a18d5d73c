import type { ReactNode } from "react";
import Animated from "react-native-reanimated";
import { EMPTY_ARRAY } from "src/core";
import { useScrollValue } from "src/core/screen";
import { AnimatedScreenHeader, HeaderBackButton, Screen } from "src/generic";

interface WalletFrameProps {
  /** Appears in the bar as the content's own heading scrolls away. */
  title: string;
  overlay?: ReactNode;
  children: ReactNode;
}

export function WalletFrame({ title, overlay, children }: WalletFrameProps) {
  const { scrollValue, scrollHandler } = useScrollValue();
  return (
    <Screen
      edges={EMPTY_ARRAY}
      header={
        <AnimatedScreenHeader title={title} scrollValue={scrollValue} accessoryLeft={HeaderBackButton} />
      }
    >
      <Animated.ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={scrollHandler}
      >
        {children}
      </Animated.ScrollView>
      {overlay}
    </Screen>
  );
}
