import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, useFormattedTimestamp, withSubject } from "src/core";
import { type Payment, type PaymentItem, PaymentSource } from "src/domain";
import { HighlightedText, TinyDivider } from "src/generic";
import { Text, type TextCategory, Touchable } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { useExchangedPriceLabel } from "../../currency";
import { BorderedCard } from "../BorderedCard";
import { SquareIcon } from "../SquareIcon";
import { paragraphWithEmphasis, textStyles } from "../textStyles";

const formatPaymentSource = (source: string): string =>
  new Map<string, string>([
    [PaymentSource.CHECKOUT, _("Checkout")],
    [PaymentSource.JAZZ_CASH_VOUCHER, _("Jazz cash voucher")],
    [PaymentSource.JAZZ_CASH_MOBILE_WALLET, _("Jazz cash mobile wallet")],
    [PaymentSource.QUENVAR, _("Quenvar")],
    [PaymentSource.BEE, _("BEE")],
    [PaymentSource.FAWRY, _("FAWRY")],
    [PaymentSource.TPAY, _("TPAY")],
    [PaymentSource.WALLET, _("Wallet")],
    [PaymentSource.ADMIN_TOOL, _("Admin tool")],
    [PaymentSource.BASATA, _("Basata")],
  ]).get(source) ?? source;

const Row = ({
  label,
  value,
  category = "p2",
}: {
  label: string;
  value: string;
  category?: TextCategory;
}) => (
  <View style={styles.row}>
    <Text category="p2" appearance="hint" numberOfLines={1}>
      {label}
    </Text>
    <Text category={category} numberOfLines={2} style={styles.value}>
      {value}
    </Text>
  </View>
);

function PaymentPackage({ paymentPackage }: { paymentPackage: PaymentItem }) {
  const { name, quantity, currentPrice } = paymentPackage;
  return (
    <View style={styles.row}>
      <View style={textStyles.filling}>
        <HighlightedText
          text={quantity === 1 ? name : _("<em>{0} x</em> {1}", { 0: quantity, 1: name })}
          {...paragraphWithEmphasis}
        />
      </View>
      <Text category="p2" appearance="hint">
        {useExchangedPriceLabel(currentPrice)}
      </Text>
    </View>
  );
}

function PaymentBreakdown({ payment }: { payment: Payment }) {
  const [isExpanded, setExpanded] = useState(false);
  return (
    <View {...addTestID(`${payment.id}-payment-breakdown`)} style={styles.breakdown}>
      <Touchable
        aria-expanded={isExpanded}
        accessibilityLabel={withSubject(_("View breakdown"), payment.orderExternalID)}
        hitSlop={Dimensions.secondarySpacing}
        onPress={() => setExpanded(!isExpanded)}
        style={styles.toggle}
      >
        <Text category="s2" status="info-primary">
          {_("View breakdown")}
        </Text>
        <SquareIcon
          name={isExpanded ? Icons.ARROW_UP : Icons.ARROW_DOWN}
          size={Dimensions.iconSecondary}
          color="red_06"
        />
      </Touchable>
      {isExpanded && (
        <>
          <TinyDivider />
          <View style={styles.row}>
            <Text category="c1" appearance="hint">
              {_("Name")}
            </Text>
            <Text category="c1" appearance="hint">
              {_("Current package price")}
            </Text>
          </View>
          {payment.items.map((item) => (
            <PaymentPackage key={item.id} paymentPackage={item} />
          ))}
        </>
      )}
      <TinyDivider />
    </View>
  );
}

export const PaymentCard = memo(function PaymentCard({ payment }: { payment: Payment }) {
  return (
    <BorderedCard {...addTestID("paymentCard")} style={styles.card}>
      <Row label={_("Amount")} value={useExchangedPriceLabel(payment.total)} category="h6" />
      <PaymentBreakdown payment={payment} />
      <Row label={_("Date")} value={useFormattedTimestamp(payment.createdAt * 1000, "dd MMM yy")} />
      <Row label={_("Order ID")} value={payment.orderExternalID} />
      <Row label={_("Payment method")} value={formatPaymentSource(payment.source)} />
    </BorderedCard>
  );
});

const { primarySpacing, ternarySpacing, elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  value: { flexShrink: 1 },
  card: { marginHorizontal: primarySpacing, marginBottom: primarySpacing },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: primarySpacing },
  breakdown: { gap: ternarySpacing },
  toggle: { flexDirection: "row", alignItems: "center", alignSelf: "flex-start", gap: elementSpacing },
});
