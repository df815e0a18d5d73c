import { StyleSheet, View } from "react-native";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { Icon, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { TextPlaceholder } from "./TextPlaceholder";

interface UsernameProps {
  name: string;
  error: boolean;
  isSellerVerified?: boolean;
}

export function Username({ name, error, isSellerVerified }: UsernameProps) {
  const brandName = useBrandName();
  if (error) {
    return <Text>{_("{brandName} User", { brandName })}</Text>;
  }
  if (!name) {
    return <TextPlaceholder />;
  }
  return (
    <View style={styles.row}>
      <Text category="s1" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {isSellerVerified && (
        <Icon name={Icons.VERIFIED_BADGE} width={Dimensions.iconTernary} height={Dimensions.iconTernary} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing },
  name: { flexShrink: 1 },
});
