import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import type { AdPerformance } from "src/domain";
import { Button, Icon, Layout, Text, Touchable, useTheme } from "src/kit";
import { ProtoolRoutes, useOpener } from "src/navigation";
import { Dimensions, type IconName, Icons, Shadows } from "src/theme";
import { useCardFrame } from "../components/cardFrame";
import { AreaChart } from "./AreaChart";
import { formatCount } from "./figures";
import type { ChartPoint } from "./statistics";

interface Statistic {
  label: string;
  value: string;
  icon: IconName;
}

const GreyIcon = ({ name }: { name: IconName }) => (
  <Icon name={name} width={iconPrimary} height={iconPrimary} fill={useTheme().grey_04} />
);

interface StatsSmallCardProps extends Statistic {
  active: boolean;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

export function StatsSmallCard({
  label,
  value,
  icon,
  active,
  disabled,
  onPress,
  testID,
}: StatsSmallCardProps) {
  const theme = useTheme();
  const isRaised = active && !disabled;
  const raised = { borderColor: theme.blue_05, boxShadow: Shadows.container };
  return (
    <Touchable
      {...addTestID(testID)}
      aria-pressed={isRaised}
      disabled={disabled}
      onPress={onPress}
      style={styles.smallCard}
    >
      {isRaised && <View style={[styles.marker, { backgroundColor: theme.blue_05 }]} />}
      <Layout style={[useCardFrame(), styles.smallFace, isRaised && raised]}>
        <GreyIcon name={icon} />
        <Text category="c1">{label}</Text>
        <Text category="h5">{value}</Text>
      </Layout>
    </Touchable>
  );
}

export function StatsChartCard({ label, value, icon, data }: Statistic & { data: readonly ChartPoint[] }) {
  return (
    <View style={[useCardFrame(), styles.card]}>
      <View style={styles.heading}>
        <View>
          <Text category="h5">{value}</Text>
          <Text category="c1">{label}</Text>
        </View>
        <GreyIcon name={icon} />
      </View>
      <AreaChart
        data={data}
        backgroundColor={useTheme().blue_05}
        opacityStart={0.2}
        opacityEnd={0}
        height={59}
        width={Dimensions.screenWidth - 4 * primarySpacing - 2}
      />
    </View>
  );
}

function LeadEntry({ label, count = 0, icon }: { label: string; count: number | undefined; icon: IconName }) {
  const theme = useTheme();
  const [backgroundColor, fill] =
    icon === Icons.WHATSAPP ? [theme.green_02, theme.green_05] : [theme.red_02, theme.red_05];
  return (
    <View {...addTestID("leadEntry")} style={[styles.entry, { backgroundColor }]}>
      <View style={styles.entryIcon}>
        <Icon name={icon} width={44} height={44} fill={fill} />
      </View>
      <Text category="p2">{label}</Text>
      <Text category="h5">{formatCount(count)}</Text>
    </View>
  );
}

/** WhatsApp takes the place of SMS when its count is given. */
export function LeadsBreakdownCard({
  phone,
  chat,
  sms,
  whatsapp,
}: AdPerformance["metrics"]["leadsBreakdown"]) {
  return (
    <View style={[useCardFrame(), styles.card]}>
      <Text category="s1">{_("Your ad's leads")}</Text>
      <View style={styles.entries}>
        <LeadEntry label={_("Phone")} count={phone} icon={Icons.PHONE_OUTLINE} />
        <LeadEntry label={_("Chat")} count={chat} icon={Icons.MESSAGE_CIRCLE_OUTLINE} />
        {whatsapp === undefined ? (
          <LeadEntry label={_("SMS")} count={sms} icon={Icons.EMAIL_OUTLINE} />
        ) : (
          <LeadEntry label={_("Whatsapp")} count={whatsapp} icon={Icons.WHATSAPP} />
        )}
      </View>
      <Button size="medium" appearance="outline" onPress={useOpener(ProtoolRoutes.LEADS)}>
        {_("View All Leads")}
      </Button>
    </View>
  );
}

const { primarySpacing, secondarySpacing, ternarySpacing, elementSpacing, iconPrimary, primaryBorderRadius } =
  Dimensions;
const styles = StyleSheet.create({
  smallCard: { flex: 1 },
  smallFace: {
    flexGrow: 1,
    justifyContent: "space-between",
    gap: elementSpacing,
    paddingVertical: secondarySpacing,
    paddingHorizontal: ternarySpacing,
  },
  marker: {
    position: "absolute",
    bottom: -6,
    start: primarySpacing,
    width: 12,
    height: 12,
    transform: [{ rotate: "45deg" }],
  },
  card: { gap: secondarySpacing, padding: primarySpacing },
  heading: { flexDirection: "row", justifyContent: "space-between" },
  entries: { flexDirection: "row", gap: ternarySpacing },
  entry: {
    flex: 1,
    minHeight: 80,
    padding: ternarySpacing,
    borderRadius: primaryBorderRadius,
    overflow: "hidden",
  },
  entryIcon: { position: "absolute", bottom: -elementSpacing, end: -elementSpacing, opacity: 0.25 },
});
