import { memo } from "react";
import { StyleSheet } from "react-native";
import type { FeaturedBusiness } from "src/domain";
import { Image } from "src/generic/images";
import { Text, Touchable } from "src/kit";
import { useNavigateToAgencyProfile } from "src/navigation";
import { AssetImage, Dimensions } from "src/theme";

export const ITEM_WIDTH = 130;

export const FeaturedBusinessItem = memo(function FeaturedBusinessItem({ item }: { item: FeaturedBusiness }) {
  const openProfile = useNavigateToAgencyProfile();
  return (
    <Touchable
      focusInside
      accessibilityLabel={item.name}
      activeOpacity={0.5}
      onPress={() => openProfile(item.externalID)}
      style={styles.item}
    >
      <Image source={item.logo?.url || AssetImage.AGENCY_AVATAR} resizeMode="contain" style={styles.logo} />
      <Text category="c1" numberOfLines={2} style={styles.name}>
        {item.name}
      </Text>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  item: { width: ITEM_WIDTH, alignItems: "center", gap: Dimensions.ternarySpacing },
  logo: { width: 120, height: 40, borderRadius: Dimensions.borderRadius },
  name: { textAlign: "center" },
});
