import type { ComponentType, ReactNode } from "react";
import Animated from "react-native-reanimated";
import { useFresh } from "src/api/fresh";
import { EMPTY_ARRAY, Resource } from "src/core";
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
  useFresh(Resource.WALLET_BALANCE);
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
