import { StyleSheet } from "react-native";
import { useCategoryImageMapping } from "src/api/settings";
import { Image } from "src/generic";
import { Dimensions } from "src/theme";

interface CategoryImageProps {
  /** The slug of a top-level category. Without one, the "no image" picture shows. */
  slug?: string;
  testID?: string;
}

export function CategoryImage({ slug = "", testID }: CategoryImageProps) {
  const source = useCategoryImageMapping()[slug];
  return <Image source={source} resizeMode="contain" style={styles.image} testID={testID} />;
}

const SIDE = 2 * Dimensions.iconPrimary;

const styles = StyleSheet.create({ image: { width: SIDE, height: SIDE, borderRadius: SIDE / 2 } });
