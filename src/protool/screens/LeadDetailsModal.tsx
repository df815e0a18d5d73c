import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { LeadType } from "src/domain";
import { BottomScreenModal, HeaderCloseButton } from "src/generic";
import { Text } from "src/kit";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { LeadBadge } from "../leads/LeadBadge";
import { LeadRecording } from "../leads/LeadRecording";
import { formatNumberOf } from "../leads/LeadsCard";

export default function LeadDetailsModal() {
  const { lead, autoplayRecording } = useRouteParams(ModalRoutes.PROTOOL_LEAD_DETAILS);
  return (
    <BottomScreenModal accessibilityLabel={_("Phone recording")} contentStyle={styles.sheet}>
      <View style={styles.top}>
        <View style={styles.buyer}>
          {lead.name ? <Text category="s1">{lead.name}</Text> : null}
          {lead.phoneNumber ? <Text>{formatNumberOf(lead)}</Text> : null}
          <LeadBadge leadType={lead.type} />
        </View>
        <HeaderCloseButton />
      </View>
      {lead.type === LeadType.PHONE && lead.recordingURL ? (
        <View style={styles.recording}>
          <Text category="s1">{_("Phone recording")}</Text>
          <LeadRecording recordingURL={lead.recordingURL} autoplay={autoplayRecording} />
        </View>
      ) : null}
    </BottomScreenModal>
  );
}

const { primarySpacing, sectionSpacing, contentSpacing, ternarySpacing, elementSpacing } = Dimensions;
const styles = StyleSheet.create({
  sheet: {
    alignItems: "stretch",
    gap: contentSpacing,
    paddingTop: sectionSpacing,
    paddingHorizontal: primarySpacing,
    borderTopStartRadius: 28,
    borderTopEndRadius: 28,
  },
  top: { flexDirection: "row", alignItems: "flex-start", gap: primarySpacing },
  buyer: { flex: 1, gap: elementSpacing },
  recording: { gap: ternarySpacing, marginBottom: ternarySpacing },
});
