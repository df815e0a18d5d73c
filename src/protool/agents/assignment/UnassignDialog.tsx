import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _, useSelector } from "src/core";
import { CenteredScreenModal, HeaderCloseButton } from "src/generic";
import { Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import { ActionBar } from "../../components/ActionBar";
import { handOverAds } from "../actions";
import { selectAgencyOwner } from "../selectors";
import type { AgentChange } from "../types";

interface UnassignDialogProps {
  title: string;
  text: string;
  ads: Omit<AgentChange, "agentExternalID">;
}

/** To unassign ads is to hand them to the agency's owner. */
export function UnassignDialog({ title, text, ads }: UnassignDialogProps) {
  const dispatch = useDispatch();
  const owner = useSelector(selectAgencyOwner);
  const unassign = () => owner && dispatch(handOverAds({ ...ads, agentExternalID: owner.externalID }));
  return (
    <CenteredScreenModal
      dismissible
      backdropColor={useTheme()["color-black-transparent-500"]}
      style={styles.card}
    >
      <HeaderCloseButton style={styles.close} />
      <Text category="h5" role="heading" style={styles.text}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      <ActionBar testID="unassign" confirmText={_("Unassign")} disabled={!owner} onConfirm={unassign} />
    </CenteredScreenModal>
  );
}

const { primarySpacing, ternarySpacing, primaryBorderRadius } = Dimensions;
const styles = StyleSheet.create({
  card: { alignItems: "stretch", gap: ternarySpacing, borderRadius: primaryBorderRadius },
  close: { alignSelf: "flex-end", margin: primarySpacing, marginBottom: 0 },
  text: { textAlign: "center", paddingHorizontal: primarySpacing },
});
