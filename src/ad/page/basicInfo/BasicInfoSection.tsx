import { memo } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { _, addTestID, formatTimestamp } from "src/core";
import { AdVirtualState } from "src/domain";
import { Text, useTitleMark } from "src/kit";
import { useCanActiveUserEditAd } from "src/session";
import { Dimensions } from "src/theme";
import { AdLocationName } from "../AdLocationName";
import { type AdProps, isSameAd } from "../adProps";
import { Section } from "../Section";
import { ActionableBadges } from "./ActionableBadges";
import { NonActionableBadges } from "./NonActionableBadges";
import { Price } from "./Price";

const formatDay = (seconds: number) => formatTimestamp(seconds * 1000, "dd/MM/yyyy");

export const UpdatedAt = ({ ad, style }: AdProps & { style?: StyleProp<TextStyle> }) => (
  <Text category="p2" style={style}>
    {formatDay(ad.productRefreshedAt || ad.createdAt)}
  </Text>
);

const ExpiryInfo = memo(function ExpiryInfo({ ad }: AdProps) {
  return <Text category="p2">{_("Your ad expires on {0}", { 0: formatDay(ad.expiresAt) })}</Text>;
}, isSameAd);

/** Price, title, badges, place and date. */
export function BasicInfoSection({ ad, style }: AdProps & { style?: StyleProp<ViewStyle> }) {
  const canEdit = useCanActiveUserEditAd(ad);
  const isRunning = ad.virtualState === AdVirtualState.FEATURED || ad.virtualState === AdVirtualState.ACTIVE;
  return (
    <Section {...addTestID("adBasicInfo")} style={[styles.section, style]}>
      <ActionableBadges ad={ad} />
      <Price ad={ad} />
      <Text ref={useTitleMark()} category="s1" role="heading" selectable {...addTestID("adTitle")}>
        {ad.title}
      </Text>
      <NonActionableBadges ad={ad} />
      <View style={styles.row}>
        <AdLocationName ad={ad} />
        {!canEdit && <UpdatedAt ad={ad} />}
      </View>
      {canEdit && isRunning && ad.expiresAt > 0 && <ExpiryInfo ad={ad} />}
    </Section>
  );
}

const styles = StyleSheet.create({
  section: { borderTopWidth: 0, paddingTop: Dimensions.primarySpacing, gap: Dimensions.ternarySpacing },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.primarySpacing,
    marginTop: Dimensions.elementSpacing,
  },
});
