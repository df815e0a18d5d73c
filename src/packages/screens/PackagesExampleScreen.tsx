import { StyleSheet, View } from "react-native";
import { useIsFeaturedBadgeVisible } from "src/api/settings";
import { _ } from "src/core";
import { BackHeader, Image, Screen } from "src/generic";
import { Text } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { AssetImage, Dimensions } from "src/theme";
import { textStyles } from "../components/textStyles";

/** Shows how a featured ad looks in the results. */
export default function PackagesExampleScreen() {
  const caption = useIsFeaturedBadgeVisible()
    ? _("Ad shows up with featured tag in top positions")
    : _("Ad shows up in top positions");
  return (
    <Screen header={<BackHeader title="" />}>
      <View style={styles.body}>
        <Text category="s1" role="heading" style={[textStyles.centred, textStyles.capitals]}>
          {caption}
        </Text>
        <Image
          source={AssetImage.PACKAGES_EXAMPLE}
          resizeMode="contain"
          style={[styles.picture, layoutDirection.isRTL && styles.mirrored]}
        />
      </View>
    </Screen>
  );
}

const { sectionSpacing, primarySpacing } = Dimensions;

const styles = StyleSheet.create({
  body: { flex: 1, gap: primarySpacing, padding: sectionSpacing },
  picture: { flex: 1 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
