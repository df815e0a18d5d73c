import { StyleSheet, View } from "react-native";
import { useBrandName } from "src/api/settings";
import { SystemMessageType } from "src/chatsdk";
import { _ } from "src/core";
import { Icon, Text, type Theme, useThemedStyles } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { Dimensions, Icons, useAdjustedSize } from "src/theme";

function FraudulentMessage({ isSuspicious }: { isSuspicious: boolean }) {
  const styles = useThemedStyles(createStyles);
  const brandName = useBrandName();
  return (
    <View style={[styles.card, styles.warning]}>
      <Icon
        name={Icons.AVATAR_BANNED}
        width={2 * Dimensions.iconSecondary}
        height={2 * Dimensions.iconSecondary}
      />
      <View style={styles.texts}>
        <Text category="s1">
          {isSuspicious ? _("Suspicious user detected!") : _("We have been too strict")}
        </Text>
        <Text category="p2" appearance="hint">
          {isSuspicious
            ? _(
                "This person has been removed from {brandName}. Please don't communicate with the user or exchange any money or items. Contact us for more support.",
                { brandName },
              )
            : _(
                "We have incorrectly removed a user you were chatting to. Sorry about this, please continue to chat. Contact us if you have any questions.",
              )}
        </Text>
      </View>
    </View>
  );
}

function SoldAdMessage() {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={[styles.card, styles.sold, { height: useAdjustedSize(60, { numberOfLines: 2 }) }]}>
      <View style={styles.ribbon}>
        <Text category="c2" appearance="alternative">
          {_("Sold •")}
        </Text>
      </View>
      <Text appearance="hint">{_("This ad has been sold!")}</Text>
    </View>
  );
}

export function SystemMessage({ message: { type } }: { message: { type: SystemMessageType } }) {
  if (type === SystemMessageType.BANNED || type === SystemMessageType.UNBANNED) {
    return <FraudulentMessage isSuspicious={type === SystemMessageType.BANNED} />;
  }
  return type === SystemMessageType.SOLD ? <SoldAdMessage /> : null;
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      alignSelf: "center",
      flexDirection: "row",
      maxWidth: "90%",
      marginVertical: Dimensions.secondarySpacing,
      borderRadius: Dimensions.primaryBorderRadius,
      backgroundColor: theme["background-basic-color-1"],
      boxShadow: `0 0 0 1px ${theme["border-basic-color-3"]}, 1px 2px 6px rgba(0, 0, 0, 0.2)`,
    },
    warning: {
      gap: Dimensions.secondarySpacing,
      padding: Dimensions.secondarySpacing,
      borderTopWidth: Dimensions.elementSpacing,
      borderColor: theme.red_06,
    },
    texts: { flexShrink: 1, gap: Dimensions.elementSpacing },
    sold: {
      alignItems: "center",
      paddingStart: 64,
      paddingEnd: Dimensions.sectionSpacing,
      overflow: "hidden",
    },
    ribbon: {
      position: "absolute",
      top: 12,
      start: -28,
      width: 100,
      // Room for the tails of Arabic letters.
      ...(layoutDirection.isRTL && { top: 10, paddingVertical: 2 }),
      alignItems: "center",
      backgroundColor: theme.blue_06,
      transform: [{ rotate: layoutDirection.isRTL ? "45deg" : "-45deg" }],
    },
  });
