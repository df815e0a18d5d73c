import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { Image } from "src/generic";
import { Text, useTheme } from "src/kit";
import { AssetImage, Dimensions, useColorSchemeSelect } from "src/theme";

const LOGO_SIZES = { light: { width: 160, height: 76 }, dark: { width: 160, height: 87 } };

export function CertificationRow({ logoURL }: { logoURL: string | undefined }) {
  const borderColor = useTheme()["border-basic-color-4"];
  return (
    <View style={[styles.row, { borderColor }]}>
      <Text category="p2" style={styles.text}>
        {_("Certified By")}
      </Text>
      <Image
        source={logoURL || AssetImage.REAL_SYNDICATE_LEBANON}
        resizeMode="contain"
        style={useColorSchemeSelect(LOGO_SIZES)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    marginTop: Dimensions.primarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
    borderWidth: 1,
    borderRadius: 2 * Dimensions.borderRadius,
  },
  text: { flex: 1 },
});
