import { StyleSheet, View } from "react-native";
import { _, EMPTY_ARRAY, formatTimestamp, useLocale } from "src/core";
import { type AgentQuotaEntry, ProductStatus } from "src/domain";
import { Badge, List, VerticalDivider } from "src/generic";
import { Layout, Text, useTheme } from "src/kit";
import { type Bar, PlaceholderShapes } from "src/listing/cards";
import { Dimensions } from "src/theme";
import { useCardFrame } from "../../components/cardFrame";
import { ListFooter } from "../../components/ListFooter";
import type { OfAgent } from "../types";
import { useAgentQuota } from "./hooks";

const DATE = "dd MMMM yyyy HH:mm";
const BARS: Bar[] = [
  [12, 12, "70%", 20],
  [12, 42, "40%", 14],
  [12, 64, "45%", 14],
  [12, 86, "50%", 14],
  [12, 108, "50%", 14],
  [12, -12, "93%", 40],
];

const QuotaCardPlaceholder = () => <PlaceholderShapes bars={BARS} style={styles.placeholder} />;

const Line = ({ label, value }: { label: string; value?: string | null }) =>
  !!value && <Text category="p2">{`${label}: ${value}`}</Text>;

function Count({ label, count, isUsedUp }: { label: string; count: number; isUsedUp?: boolean }) {
  const status = isUsedUp ? "danger" : "basic";
  return (
    <View style={styles.count}>
      <Text category="s1" status={status}>
        {String(count)}
      </Text>
      <Text category="c1" status={status}>
        {label}
      </Text>
    </View>
  );
}

function StatusBadge({ status }: { status: ProductStatus }) {
  const theme = useTheme();
  const labels: Partial<Record<ProductStatus, string>> = {
    active: _("Active"),
    expired: _("Expired"),
    scheduled: _("Scheduled"),
  };
  const isActive = status === ProductStatus.ACTIVE;
  return (
    labels[status] && (
      <Badge backgroundColor={isActive ? theme.green_02 : theme.grey_02}>
        <Text category="c2" style={{ color: isActive ? theme.green_06 : theme.grey_06 }}>
          {labels[status]}
        </Text>
      </Badge>
    )
  );
}

function QuotaCard({ order }: { order: AgentQuotaEntry }) {
  const locale = useLocale();
  const { productPackageOffer: offer, totalLimit, totalConsumption, orderID, startDate, expiresAt } = order;
  return (
    <View style={[useCardFrame(), styles.card]}>
      <View style={styles.facts}>
        <Text category="s1">{offer.productPackage.name}</Text>
        <Line label={_("Category")} value={offer.categoryLabel} />
        <Line label={_("Location")} value={offer.locationLabel} />
        <Line label={_("Activation date")} value={startDate && formatTimestamp(startDate, DATE, locale)} />
        <Line label={_("Expiration date")} value={expiresAt && formatTimestamp(expiresAt, DATE, locale)} />
        <View style={styles.row}>
          <Text category="p2" appearance="hint" numberOfLines={1} style={styles.order}>
            {orderID ? _("Order ID: {orderID}", { orderID }) : null}
          </Text>
          <StatusBadge status={order.status} />
        </View>
      </View>
      <Layout level="2" style={[styles.row, styles.band]}>
        <Count label={_("Assigned")} count={totalLimit} />
        <VerticalDivider />
        <Count label={_("Used")} count={totalConsumption} />
        <VerticalDivider />
        <Count
          label={_("Remaining")}
          count={totalLimit - totalConsumption}
          isUsedUp={totalLimit === totalConsumption}
        />
      </Layout>
    </View>
  );
}

const keyOf = ({ id, purchasedAt }: AgentQuotaEntry) => `${id}-${purchasedAt}`;
const renderOrder = (order: AgentQuotaEntry) => <QuotaCard order={order} />;

export function QuotaList({ agent }: OfAgent) {
  const { data, fetch, retry } = useAgentQuota({ agent });
  const orders = data ?? EMPTY_ARRAY;
  return (
    <List
      rows={orders}
      keyOf={keyOf}
      renderRow={renderOrder}
      footer={
        <ListFooter
          fetch={fetch}
          isEmpty={orders.length === 0}
          emptyText={_("This agent doesn't have any used quota yet")}
          Placeholder={QuotaCardPlaceholder}
          onRetry={retry}
        />
      }
      contentContainerStyle={styles.content}
    />
  );
}

const { primarySpacing, secondarySpacing, ternarySpacing, elementSpacing } = Dimensions;
const styles = StyleSheet.create({
  content: { padding: primarySpacing },
  placeholder: { height: 204, marginBottom: primarySpacing },
  card: { marginBottom: primarySpacing },
  facts: { gap: elementSpacing, padding: secondarySpacing },
  row: { flexDirection: "row", alignItems: "center", gap: ternarySpacing },
  order: { flex: 1 },
  band: { paddingVertical: ternarySpacing },
  count: { flex: 1, alignItems: "center" },
});
