import { StyleSheet, View } from "react-native";
import { useCategoryByExternalID } from "src/categories";
import { _, addTestID } from "src/core";
import { AdBadgeType, AdPurpose, AdUtils, type NonActionableBadge } from "src/domain";
import { Badge } from "src/generic";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, type IconName, Icons, useAdjustedSize } from "src/theme";
import type { AdProps } from "../adProps";

interface LabelProps {
  text: string;
  testID: string;
  icon?: IconName;
  isNeutral?: boolean;
}

type PossibleLabel = Omit<LabelProps, "text"> & { text?: string };

const hasText = (label: PossibleLabel): label is LabelProps => Boolean(label.text);

function Label({ text, testID, icon, isNeutral }: LabelProps) {
  const theme = useTheme();
  const size = useAdjustedSize(Dimensions.iconTernary);
  const color = theme["color-badge-text-default"];
  return (
    <Badge
      backgroundColor={theme[isNeutral ? "background-basic-color-4" : "color-badge-background-default"]}
      borderColor={theme[isNeutral ? "border-basic-color-4" : "color-badge-border-default"]}
    >
      <View {...addTestID(testID)} style={[styles.label, { minHeight: size }]}>
        {icon && <Icon name={icon} width={size} height={size} fill={color} />}
        <Text category="c2" style={{ color }} {...(!icon && addTestID("customTagBadgeTitle"))}>
          {text}
        </Text>
      </View>
    </Badge>
  );
}

function usePurposeText({ ad }: AdProps): string | undefined {
  const purpose = useCategoryByExternalID(AdUtils.getLeafCategory(ad)?.externalID)?.purpose;
  if (purpose === AdPurpose.FOR_RENT) {
    return _("For rent");
  }
  return purpose === AdPurpose.FOR_SALE ? _("For sale") : undefined;
}

/** The ad's purpose, its delivery and its tags. */
export function NonActionableBadges({ ad }: AdProps) {
  const purpose = usePurposeText({ ad });
  const badges = AdUtils.isFullAd(ad) ? AdUtils.getNonActionableBadges(ad) : [];
  const describe: Readonly<Record<NonActionableBadge["type"], (name?: string) => PossibleLabel>> = {
    [AdBadgeType.DELIVERY]: () => ({
      text: _("Delivery"),
      testID: "delivery",
      icon: Icons.REQUEST_DELIVERY,
    }),
    [AdBadgeType.PURPOSE]: () => ({ text: purpose, testID: "purposeBadge", isNeutral: true }),
    [AdBadgeType.CUSTOM_TAG]: (name) => ({ text: name, testID: "customTagBadge" }),
  };
  const labels = badges.map(({ type, name }) => describe[type](name)).filter(hasText);
  return labels.length > 0 ? (
    <View style={styles.row}>
      {labels.map((label) => (
        <Label key={label.testID + label.text} {...label} />
      ))}
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: Dimensions.ternarySpacing },
  label: { flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing },
});
