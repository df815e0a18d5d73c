import { StyleSheet, View } from "react-native";
import { PhoneNumberViewType } from "src/chatsdk";
import { _, formatLocalDate } from "src/core";
import { Icon, Text, useTheme } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { Dimensions, Icons } from "src/theme";

/** Arabic names the day before the month. */
const DAY_PATTERN = layoutDirection.isRTL ? "d MMMM yyyy" : "MMM d, yyyy";

export const DaySeparator = ({ currentMessageCreatedAt }: { currentMessageCreatedAt: number }) => (
  <View testID="daySeparator" style={styles.line}>
    <Text category="c2" appearance="hint">
      {formatLocalDate(currentMessageCreatedAt, DAY_PATTERN)}
    </Text>
  </View>
);

export function PhoneViewMessage({
  createdAt,
  phoneViewType,
}: {
  createdAt: number;
  phoneViewType: PhoneNumberViewType;
}) {
  const theme = useTheme();
  const time = formatLocalDate(createdAt, "HH:mm");
  const isCall = phoneViewType === PhoneNumberViewType.CALL;
  return (
    <View style={styles.line}>
      <Icon
        name={isCall ? Icons.PHONE : Icons.MESSAGE_CIRCLE}
        width={Dimensions.iconTernary}
        height={Dimensions.iconTernary}
        fill={theme.teal_06}
      />
      <Text category="p2" appearance="hint" style={styles.text}>
        {isCall ? _("Phone number viewed at {time}", { time }) : _("SMS at {time}", { time })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.ternarySpacing,
    paddingTop: Dimensions.primarySpacing,
    paddingBottom: Dimensions.ternarySpacing,
  },
  text: { flexShrink: 1 },
});
