import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { Layout } from "src/kit";
import { BannerView, type BannerViewProps } from "src/platform/displayAds";
import { VectorAnimation } from "src/platform/vectorAnimation";
import { AssetImage, Dimensions, getAssetImageSource } from "src/theme";

/** Most banners arrive sooner than this; starting an animation for them would only slow the scrolling. */
const PATIENCE = 400;

function WaitingAnimation() {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  const source = getAssetImageSource(AssetImage.DFP_PLACEHOLDER);
  return isDue && typeof source === "object" ? (
    <VectorAnimation source={source} style={StyleSheet.absoluteFill} />
  ) : null;
}

/** Covers the room of a banner that is not on show. */
export const BannerPlaceholder = ({ level }: { level: "2" | "3" }) => (
  <Layout level={level} style={styles.placeholder} {...addTestID("bannerPlaceholder")}>
    {useIsFocused() && <WaitingAnimation />}
  </Layout>
);

/** A banner in a room of fixed height. A placeholder covers it until it has loaded, and while its screen is not on top. */
export function BannerSlot({
  onSizeChange,
  onAdFailedToLoad,
  ...banner
}: Omit<BannerViewProps, "label" | "style">) {
  const [loadedKey, setLoadedKey] = useState<string>();
  const isFocused = useIsFocused();
  const level = banner.service === "hms" ? "3" : "2";
  return (
    <Layout level={level} style={styles.slot} {...addTestID("bannerSlot")}>
      <BannerView
        {...banner}
        label={_("Advertisement")}
        style={StyleSheet.absoluteFill}
        onSizeChange={(size) => {
          setLoadedKey(size.height > 0 ? banner.cacheKey : undefined);
          onSizeChange?.(size);
        }}
        onAdFailedToLoad={() => {
          onAdFailedToLoad?.();
          setLoadedKey(undefined);
        }}
      />
      {!(loadedKey === banner.cacheKey && isFocused) && <BannerPlaceholder level={level} />}
    </Layout>
  );
}

const { bannerDefaultHeight, elementSpacing, secondaryBorderRadius } = Dimensions;

const styles = StyleSheet.create({
  slot: {
    alignSelf: "stretch",
    height: bannerDefaultHeight,
    margin: elementSpacing,
    borderRadius: secondaryBorderRadius,
    overflow: "hidden",
  },
  placeholder: { ...StyleSheet.absoluteFill },
});
