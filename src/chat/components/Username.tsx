import { StyleSheet, View } from "react-native";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { Icon, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { TextPlaceholder } from "./TextPlaceholder";

interface UsernameProps {
  name: string;
  error: boolean;
  /** The contact's record has arrived, so that a missing name will stay missing. */
  isLoaded: boolean;
  isSellerVerified?: boolean;
}

export function Username({ name, error, isLoaded, isSellerVerified }: UsernameProps) {
  const someUser = _("{brandName} User", { brandName: useBrandName() });
  if (error) {
    return <Text>{someUser}</Text>;
  }
  if (!name) {
    return isLoaded ? (
      <TextPlaceholder aria-busy={false} role="img" aria-label={someUser} />
    ) : (
      <TextPlaceholder />
    );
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
