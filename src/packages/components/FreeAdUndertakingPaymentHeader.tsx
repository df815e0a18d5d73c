import { StyleSheet, View } from "react-native";
import { _, computeImageURL } from "src/core";
import { type Ad, AdUtils } from "src/domain";
import { BackHeader, BottomShadowContainer, Image } from "src/generic";
import { Text } from "src/kit";
import { useAdPrice } from "src/listing/hooks";
import { Dimensions } from "src/theme";
import { textStyles } from "./textStyles";

export const FreeAdUndertakingPaymentHeader = ({ ad }: { ad: Ad }) => (
  <BottomShadowContainer shadowHeight={4}>
    <BackHeader title={_("Free Ad Fee")} />
    <View style={styles.ad}>
      <View style={textStyles.filling}>
        <Text category="s2" numberOfLines={1}>
          {ad.title}
        </Text>
        <Text category="p2">{useAdPrice(ad)}</Text>
      </View>
      <Image source={computeImageURL(AdUtils.getCoverPhoto(ad))} style={styles.photo} />
    </View>
  </BottomShadowContainer>
);

const { primarySpacing, ternarySpacing, borderRadius } = Dimensions;

const styles = StyleSheet.create({
  ad: {
    flexDirection: "row",
    alignItems: "center",
    gap: primarySpacing,
    paddingHorizontal: primarySpacing,
    paddingBottom: ternarySpacing,
  },
  photo: { width: 48, height: 48, borderRadius },
});
