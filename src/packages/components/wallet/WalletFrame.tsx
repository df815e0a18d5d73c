import type { ComponentType, ReactNode } from "react";
import Animated from "react-native-reanimated";
import { EMPTY_ARRAY } from "src/core";
import { useScrollValue } from "src/core/screen";
import { Screen } from "src/generic";
import type { WalletHeaderProps } from "../walletHeaders";

interface WalletFrameProps {
  /** Its title appears as the content's own heading scrolls away. */
  Header: ComponentType<WalletHeaderProps>;
  overlay?: ReactNode;
  children: ReactNode;
}

export function WalletFrame({ Header, overlay, children }: WalletFrameProps) {
  const { scrollValue, scrollHandler } = useScrollValue();
  return (
    <Screen edges={EMPTY_ARRAY} header={<Header scrollValue={scrollValue} />}>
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
