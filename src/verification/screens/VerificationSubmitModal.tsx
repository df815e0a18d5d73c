import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { HighlightedText } from "src/generic";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { OutcomeModal } from "../components/OutcomeModal";

export default function VerificationSubmitModal() {
  const theme = useTheme();
  return (
    <OutcomeModal dismissible>
      <Icon name={Icons.BADGE_GOOD_1} width={82} height={82} />
      <HighlightedText
        text={_("Verification request submitted successfully <em>& for free!</em>")}
        textProps={{ category: "h5", role: "heading", style: styles.centred }}
        highlightedTextProps={{ category: "h5", style: { color: theme.blue_05 } }}
      />
      <Text style={[styles.centred, styles.last]}>
        {_("Your account is being verified. You can see the status in your Account section within 24 hours")}
      </Text>
    </OutcomeModal>
  );
}

const styles = StyleSheet.create({
  centred: { textAlign: "center" },
  last: { marginBottom: Dimensions.ternarySpacing },
});
