import { StyleSheet, View } from "react-native";
import type { PackageGroupKey, PackageOffer } from "src/domain";
import { HighlightedText, ScrollableElement } from "src/generic";
import { Text } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import type { Groups } from "../../types";
import { SquareIcon } from "../SquareIcon";
import { paragraphWithEmphasis, textStyles } from "../textStyles";
import { PackageGroup } from "./PackageGroup";

export const InfoNote = ({ text }: { text: string }) => (
  <View style={styles.note}>
    <SquareIcon name={Icons.INFO} size={Dimensions.iconTernary} color="blue_05" />
    <Text category="s2" status="info" style={textStyles.filling}>
      {text}
    </Text>
  </View>
);

const Section = ({ title, offers }: { title?: string; offers: readonly PackageOffer[] }) => (
  <View style={styles.section}>
    {title ? (
      <View style={styles.inset}>
        <HighlightedText text={title} {...paragraphWithEmphasis} />
      </View>
    ) : null}
    <PackageGroup packageOffers={offers} />
  </View>
);

interface SectionGroupProps {
  groupKey: PackageGroupKey;
  iconName: IconName;
  title: string;
  subtitle: string;
  hint?: string;
  /** Each group is a row of cards. Without any the section takes no space. */
  groups: Groups<PackageOffer>;
  /** The caption over a row, from its first offer and its key. */
  captionOf?: (offer: PackageOffer, key: string) => string | undefined;
}

/** The offers of one kind of product, to which the tabs can scroll. */
export function SectionGroup({
  groupKey,
  iconName,
  title,
  subtitle,
  hint,
  groups,
  captionOf,
}: SectionGroupProps) {
  const rows = Object.entries(groups);
  if (rows.length === 0) {
    return null;
  }
  return (
    <ScrollableElement elementKey={groupKey} testID={`${groupKey}Section`} style={styles.group}>
      <View style={[styles.inset, styles.header]}>
        <SquareIcon name={iconName} size={2 * Dimensions.actionIcon} />
        <View style={styles.titles}>
          <Text category="s1" role="heading">
            {title}
          </Text>
          <Text category="p2">{subtitle}</Text>
        </View>
      </View>
      {hint ? <InfoNote text={hint} /> : null}
      {rows.map(([key, offers]) => (
        <Section key={key} title={offers[0] && captionOf?.(offers[0], key)} offers={offers} />
      ))}
    </ScrollableElement>
  );
}

const { primarySpacing, ternarySpacing, elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  group: { paddingVertical: primarySpacing, gap: ternarySpacing },
  inset: { paddingHorizontal: primarySpacing },
  header: { flexDirection: "row", alignItems: "center", gap: primarySpacing },
  titles: { flex: 1, gap: elementSpacing },
  note: {
    flexDirection: "row",
    alignItems: "center",
    gap: ternarySpacing,
    paddingHorizontal: primarySpacing,
  },
  section: { marginTop: ternarySpacing, gap: ternarySpacing },
});
