import { StyleSheet, View } from "react-native";
import { useIsFeaturedBadgeVisible } from "src/api/settings";
import { _ } from "src/core";
import { BackHeader, Image, Screen } from "src/generic";
import { Text } from "src/kit";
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
        <Image source={AssetImage.PACKAGES_EXAMPLE} resizeMode="contain" style={styles.picture} />
        <Text category="s1" style={[styles.caption, textStyles.centred, textStyles.capitals]}>
          {caption}
        </Text>
      </View>
    </Screen>
  );
}

const { sectionSpacing, contentSpacing, screenWidth } = Dimensions;

// The picture is light in both colour schemes.
const styles = StyleSheet.create({
  body: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "white" },
  picture: { position: "absolute", top: 3 * sectionSpacing, bottom: 3 * sectionSpacing, start: 0, end: 0 },
  caption: { width: screenWidth / 2, marginTop: 6 * contentSpacing, color: "#5D6B7A" },
});
