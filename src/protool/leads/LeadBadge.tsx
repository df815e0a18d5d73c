import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { LeadType } from "src/domain";
import { Badge } from "src/generic";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";

const KINDS: Partial<Record<LeadType, { label: () => string; icon: IconName }>> = {
  phone: { label: () => _("Phone Lead"), icon: Icons.PHONE_OUTLINE },
  sms: { label: () => _("SMS Lead"), icon: Icons.EMAIL_OUTLINE },
  chat: { label: () => _("Chat Lead"), icon: Icons.MESSAGE_CIRCLE_OUTLINE },
  whatsapp: { label: () => _("Whatsapp Lead"), icon: Icons.WHATSAPP },
};

export function LeadBadge({ leadType }: { leadType: LeadType }) {
  const theme = useTheme();
  const kind = KINDS[leadType];
  const [color, background] =
    leadType === LeadType.WHATSAPP ? [theme.green_06, theme.green_02] : [theme.red_06, theme.red_02];
  return kind ? (
    <Badge backgroundColor={background} style={styles.badge}>
      <Icon name={kind.icon} width={Dimensions.iconTernary} height={Dimensions.iconTernary} fill={color} />
      <Text category="p2" style={{ color }}>
        {kind.label()}
      </Text>
    </Badge>
  ) : null;
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: "row",
    alignSelf: "flex-start",
    gap: Dimensions.elementSpacing,
    borderRadius: Dimensions.tertiaryBorderRadius,
  },
});
