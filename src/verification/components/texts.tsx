import { StyleSheet, View } from "react-native";
import { useBrandName, useTermsAndConditionsConfig } from "src/api/settings";
import { _ } from "src/core";
import { HighlightedText } from "src/generic";
import { Icon, Text, useTheme } from "src/kit";
import { MainRoutes, useNavigation } from "src/navigation";
import { Dimensions, type IconName, Icons } from "src/theme";

const TILE = 132;

export function VerificationMessageContainer({ iconName, title }: { iconName: IconName; title: string }) {
  const backgroundColor = useTheme()["color-verification-icon-background"];
  return (
    <View style={styles.message}>
      <View style={[styles.tile, { backgroundColor }]}>
        <Icon name={iconName} width={90} height={90} />
      </View>
      <Text category="h5" role="heading" style={styles.centred}>
        {title}
      </Text>
    </View>
  );
}

export const Hint = ({ text }: { text: string }) => (
  <HighlightedText
    text={text}
    textProps={{ appearance: "hint", style: styles.centred }}
    highlightedTextProps={{ category: "s1" }}
  />
);

export const SafetyFirst = () => (
  <VerificationMessageContainer iconName={Icons.TELEPHONE} title={_("Safety first")} />
);

export const OnlyVerifiedNumbersHint = () => (
  <Hint
    text={_("Only users with verified phone numbers can avail all features on <em>{brandName}</em>", {
      brandName: useBrandName(),
    })}
  />
);

export function ContactCustomerSupport() {
  const navigation = useNavigation();
  const url = useTermsAndConditionsConfig()?.submitRequestLink;
  return url ? (
    <HighlightedText
      text={_("Need help? Please contact <em>customer support</em>")}
      textProps={{ style: styles.centred }}
      highlightedTextProps={{
        status: "info",
        role: "link",
        onPress: () => navigation.navigate(MainRoutes.WEB_VIEW, { title: _("Help"), url }),
      }}
    />
  ) : null;
}

const styles = StyleSheet.create({
  message: { alignItems: "center", gap: Dimensions.primarySpacing },
  tile: { width: TILE, height: TILE, borderRadius: TILE / 2, alignItems: "center", justifyContent: "center" },
  centred: { textAlign: "center" },
});
