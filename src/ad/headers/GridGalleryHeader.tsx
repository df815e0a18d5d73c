import { StyleSheet, View } from "react-native";
import { type Ad, AdUtils } from "src/domain";
import { HeaderBackButton } from "src/generic";
import { Layout, Text, useTheme, useTitleMark } from "src/kit";
import { useAdPrice } from "src/listing";
import { useCanActiveUserEditAd } from "src/session";
import { Dimensions } from "src/theme";
import { FavoriteIcon } from "../favorites";
import { ShareAdButton } from "../share";

const ICON = { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary };

export function GridGalleryHeader({ ad }: { ad: Ad }) {
  const fill = useTheme()["color-basic-default"];
  const price = useAdPrice(ad, "");
  const canEdit = useCanActiveUserEditAd(ad);
  return (
    <Layout style={styles.bar}>
      <HeaderBackButton />
      <View style={styles.title}>
        <Text ref={useTitleMark()} category="s1" role="heading" numberOfLines={2}>
          {ad.title}
        </Text>
        {price !== "" && (
          <Text category="p2" appearance="hint">
            {price}
          </Text>
        )}
      </View>
      {!canEdit && (
        <View style={styles.actions}>
          <FavoriteIcon ad={ad} {...ICON} />
          {AdUtils.isFullAd(ad) && <ShareAdButton ad={ad} fill={fill} {...ICON} />}
        </View>
      )}
    </Layout>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    padding: Dimensions.ternarySpacing,
  },
  title: { flex: 1 },
  actions: {
    flexDirection: "row",
    gap: Dimensions.contentSpacing,
    marginHorizontal: Dimensions.ternarySpacing,
  },
});
