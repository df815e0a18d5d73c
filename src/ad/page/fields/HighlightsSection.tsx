import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { AdUtils, type FormattedExtraField } from "src/domain";
import { Icon, Text, useTheme } from "src/kit";
import { useFormattedAdExtraFields } from "src/listing";
import { Dimensions } from "src/theme";
import { type AdProps, isSameAd } from "../adProps";
import { Section } from "../Section";
import { pickHighlights } from "./pickFields";
import { testIDOfValue } from "./rows";

const ICON = { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary };

function HighlightItem({
  name,
  formattedValue,
  icon,
}: FormattedExtraField<string> & { icon: string | undefined }) {
  const theme = useTheme();
  return (
    <View accessible style={styles.item}>
      <View style={ICON}>{icon && <Icon name={icon} {...ICON} fill={theme["color-info-primary"]} />}</View>
      <View style={styles.texts}>
        <Text category="p2">{name}</Text>
        <Text category="s1" {...testIDOfValue(name)}>
          {formattedValue}
        </Text>
      </View>
    </View>
  );
}

/** What matters most about a car or a property. */
export const HighlightsSection = memo(function HighlightsSection({ ad }: AdProps) {
  const highlights = pickHighlights(useFormattedAdExtraFields(ad).simpleFields, ad);
  return highlights.length > 0 ? (
    <Section {...addTestID("highlights")} style={styles.section}>
      {highlights.map((field) => (
        <HighlightItem
          key={field.attribute}
          {...field}
          icon={AdUtils.getHighlightedFieldIcon(field.attribute, ad)}
        />
      ))}
    </Section>
  ) : null;
}, isSameAd);

const styles = StyleSheet.create({
  section: { flexDirection: "row", flexWrap: "wrap", rowGap: Dimensions.primarySpacing },
  item: { width: "50%", flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  texts: { flex: 1, paddingEnd: Dimensions.ternarySpacing },
});
