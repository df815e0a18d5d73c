import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import useLatestCallback from "use-latest-callback";
import { ImageView } from "../imageView";
import { openCreative } from "./adServer.ts";
import { loadBanner, recordBannerImpression } from "./banners.ts";
import type { BannerViewProps, Creative } from "./types.ts";

function Banner({ cacheKey, label, onSizeChange, onAdFailedToLoad, style, ...request }: BannerViewProps) {
  const [banner, setBanner] = useState<Creative>();
  const load = useLatestCallback(() => loadBanner(cacheKey, request));
  const fail = useLatestCallback(() => onAdFailedToLoad?.());
  useEffect(() => {
    let isWanted = true;
    load().then(
      (loaded) => isWanted && (loaded.image ? setBanner(loaded) : fail()),
      () => isWanted && fail(),
    );
    return () => {
      isWanted = false;
    };
  }, [load, fail]);

  return (
    <View style={[styles.room, style]}>
      {banner?.image && (
        <Pressable
          role="link"
          aria-label={`${label}: ${banner.text}`}
          testID="displayAd"
          onPress={() => openCreative(banner)}
        >
          <ImageView
            source={banner.image}
            style={{ width: banner.width, height: banner.height }}
            onError={fail}
            onLoad={() => {
              recordBannerImpression(banner);
              onSizeChange?.({ height: banner.height });
            }}
          />
        </Pressable>
      )}
    </View>
  );
}

export const BannerView = (props: BannerViewProps) => <Banner key={props.cacheKey} {...props} />;

const styles = StyleSheet.create({ room: { alignItems: "center", justifyContent: "center" } });
