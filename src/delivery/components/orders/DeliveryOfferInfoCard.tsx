import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, computeImageURL, formatNumber, useLocalizedBrandingCurrency } from "src/core";
import { DeliveryOrderState } from "src/domain";
import {
  ContentPlaceholder,
  Image,
  InfoCardContainer,
  type PlaceholderShape,
  Tag,
  TinyDivider,
} from "src/generic";
import { Icon, Subject, Text, Touchable, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { useDateFormat } from "../../status";
import type { DeliveryOrderInfo } from "../../types";

function OrdersCount({ deliveryOffersCount }: { deliveryOffersCount: number }) {
  const theme = useTheme();
  const size = Dimensions.actionIcon;
  return (
    <View style={styles.count}>
      <Tag
        value={_(
          "{deliveryOffersCount, plural, one {# order} two {# orders} other {# orders} few {# orders} many {# orders}}",
          { deliveryOffersCount },
        )}
        textColor={theme.blue_06}
        backgroundColor={theme.blue_02}
        style={styles.tag}
      />
      <Icon name={Icons.ARROW_RIGHT} fill={theme["color-basic-default"]} width={size} height={size} />
    </View>
  );
}

interface ContentProps {
  orderInfo: DeliveryOrderInfo;
  testID: string;
}

function DeliveryOfferCardContent({
  orderInfo: { title, price, deliveryOffersCount },
  testID,
}: ContentProps) {
  const currency = useLocalizedBrandingCurrency();
  return (
    <View {...addTestID(testID)} style={styles.content}>
      <Text category="s1" numberOfLines={2}>
        {title}
      </Text>
      {typeof price === "number" && <Text>{`${formatNumber(price)} ${currency}`}</Text>}
      {deliveryOffersCount ? <OrdersCount deliveryOffersCount={deliveryOffersCount} /> : null}
    </View>
  );
}

interface DeliveryOfferInfoCardProps extends ContentProps {
  onPress: () => void;
  OrderStatus?: ReactNode;
  /** Stands outside the pressable area, as a button cannot hold another. */
  action?: ReactNode;
}

export function DeliveryOfferInfoCard({
  orderInfo,
  onPress,
  OrderStatus,
  action,
  testID,
}: DeliveryOfferInfoCardProps) {
  const theme = useTheme();
  const isActive = orderInfo.state === DeliveryOrderState.ACTIVE;
  return (
    <InfoCardContainer testID={testID} borderStartColor={isActive ? theme.teal_04 : theme.blue_04}>
      <Touchable activeOpacity={0.5} style={styles.card} onPress={onPress}>
        <Text category="s1" {...addTestID(`title-${testID}`)}>
          {useDateFormat(orderInfo.date)}
        </Text>
        <View style={styles.ad}>
          <Image
            testID={`image-${testID}`}
            source={computeImageURL(orderInfo.image)}
            resizeMode="contain"
            style={styles.photo}
          />
          <DeliveryOfferCardContent orderInfo={orderInfo} testID={`content-${testID}`} />
        </View>
        {OrderStatus && <TinyDivider />}
        {OrderStatus}
      </Touchable>
      <Subject value={orderInfo.title}>{action}</Subject>
    </InfoCardContainer>
  );
}

const PHOTO_SIZE = Dimensions.bigCardImageSize;

const CARD_SHAPES: readonly PlaceholderShape[] = [
  [12, 12, "97%", 20, 5],
  [12, 49, PHOTO_SIZE, PHOTO_SIZE, 5],
  [140, 49, "65%", 20, 5],
  [140, 80, "65%", 20, 5],
  [140, 125, "20%", 25, 12.5],
];

export const DeliveryOrderItemPlaceholder = () => (
  <ContentPlaceholder shapes={CARD_SHAPES} style={styles.placeholder} />
);

const styles = StyleSheet.create({
  card: { padding: Dimensions.secondarySpacing, gap: Dimensions.secondarySpacing },
  ad: { flexDirection: "row", gap: Dimensions.secondarySpacing },
  photo: { width: PHOTO_SIZE, height: PHOTO_SIZE, borderRadius: Dimensions.borderRadius, overflow: "hidden" },
  content: { flex: 1, justifyContent: "center", gap: Dimensions.ternarySpacing },
  count: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  tag: { alignSelf: "center" },
  placeholder: { height: 180 },
});
