import { memo } from "react";
import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID } from "src/core";
import { VerticalDivider } from "src/generic";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { useAuthProtectedCallback } from "src/login";
import { ModalRoutes, useNavigation } from "src/navigation";
import { Dimensions, type IconName, Icons } from "src/theme";
import { EventName, trackAdEvent } from "src/tracking";
import { hideAd } from "../actions";
import { IN_AD_BODY } from "../constants";
import type { AdProps } from "../page/adProps";
import { Section } from "../page/Section";

interface LinkProps {
  icon: IconName;
  text: string;
  testID: string;
  onPress: () => void;
}

function Link({ icon, text, testID, onPress }: LinkProps) {
  const { iconPrimary, secondarySpacing } = Dimensions;
  return (
    <Touchable {...addTestID(testID)} hitSlop={secondarySpacing} onPress={onPress} style={styles.link}>
      <Icon name={icon} width={iconPrimary} height={iconPrimary} fill={useTheme()["color-primary-default"]} />
      <Text category="s2" style={styles.text}>
        {text}
      </Text>
    </Touchable>
  );
}

function RemoveAdButton({ adExternalID }: { adExternalID: string }) {
  const dispatch = useDispatch();
  const hide = () => dispatch(hideAd(adExternalID));
  return <Link icon={Icons.EYE_OFF_OUTLINE} text={_("Hide this ad")} testID="hideAdLink" onPress={hide} />;
}

/** For ads that a buyer objects to, or wants to see no more. */
export const ReportAdSection = memo(function ReportAdSection({ ad }: AdProps) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const report = useAuthProtectedCallback(() => {
    navigation.navigate(ModalRoutes.REPORT_AD_FORM, { ad });
    dispatch(trackAdEvent({ event: EventName.REPORT_ABUSE, parameters: IN_AD_BODY }, ad));
  });
  return (
    <Section style={styles.row}>
      <Link icon={Icons.FLAG_OUTLINE} text={_("Report this ad")} testID="reportAdLink" onPress={report} />
      <VerticalDivider />
      <RemoveAdButton adExternalID={ad.externalID} />
    </Section>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: Dimensions.secondarySpacing },
  link: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.ternarySpacing,
  },
  text: { flexShrink: 1 },
});
