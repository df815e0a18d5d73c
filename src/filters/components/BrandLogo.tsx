import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KORDA_API } from "src/core";
import type { Choice } from "src/generic";
import { ImageView } from "src/platform/imageView";
import { Dimensions, useColorSchemeSelect } from "src/theme";

interface BrandLogoProps {
  make: Pick<Choice, "slug" | "value">;
  style?: StyleProp<ViewStyle>;
}

/** A make without a logo keeps an empty box, so that the names stay in line. */
export function BrandLogo({ make: { slug, value }, style }: BrandLogoProps) {
  const ending = useColorSchemeSelect({ light: ".png", dark: "_dark.png" });
  const name = encodeURIComponent(slug || String(value));
  return (
    <View style={style}>
      <ImageView
        source={`${KORDA_API.thumbnailsURL}/static/logos/${name}${ending}`}
        resizeMode="contain"
        style={styles.logo}
      />
    </View>
  );
}

const styles = StyleSheet.create({ logo: { width: Dimensions.actionIcon, height: Dimensions.actionIcon } });
