import { memo, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { AdExtraFieldsKeys, PriceType } from "src/domain";
import { TouchableIcon } from "src/generic";
import { Text, Tooltip } from "src/kit";
import { DownPaymentBadge, useAdPrice, useAdPriceExtraInfo } from "src/listing";
import { Dimensions, Icons } from "src/theme";
import { type AdProps, isSameAd } from "../adProps";

const TIP_TIME = 10_000;

function RequestablePriceTooltip() {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const timer = isOpen ? setTimeout(() => setOpen(false), TIP_TIME) : undefined;
    return () => clearTimeout(timer);
  }, [isOpen]);
  return (
    <Tooltip
      appearance="large"
      visible={isOpen}
      onBackdropPress={() => setOpen(false)}
      style={styles.tip}
      anchor={() => (
        <TouchableIcon
          testID="priceInfo"
          accessibilityLabel={_("About the price")}
          name={Icons.INFO}
          width={Dimensions.iconPrimary}
          height={Dimensions.iconPrimary}
          onPress={() => setOpen(true)}
        />
      )}
    >
      {_("Start a conversation with seller to get a price offer, negotiate and close the deal!")}
    </Tooltip>
  );
}

export const Price = memo(function Price({ ad }: AdProps) {
  const price = useAdPrice(ad, "");
  const extraInfo = useAdPriceExtraInfo(ad, price !== "");
  return (
    <>
      {price !== "" && (
        <View style={styles.row}>
          <Text category="h3" status="primary-basic" style={styles.price} {...addTestID("adPrice")}>
            {price}
          </Text>
          {extraInfo ? (
            <Text category="s1" appearance="hint" numberOfLines={1}>
              {extraInfo}
            </Text>
          ) : null}
          {ad.extraFields[AdExtraFieldsKeys.PRICE_TYPE] === PriceType.REQUESTABLE && (
            <RequestablePriceTooltip />
          )}
        </View>
      )}
      <DownPaymentBadge ad={ad} shortText={false} style={styles.downPayment} />
    </>
  );
}, isSameAd);

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: Dimensions.ternarySpacing },
  price: { flexShrink: 1 },
  tip: { maxWidth: 300 },
  downPayment: { alignSelf: "flex-start" },
});
