import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { BulletText } from "src/generic";
import { Dimensions } from "src/theme";
import { Section } from "./Section";

export const SafetyRulesSection = memo(function SafetyRulesSection() {
  return (
    <Section title={_("Your safety matters to us!")} {...addTestID("safetyRulesSection")}>
      <View style={styles.rules}>
        <BulletText text={_("Only meet in public / crowded places.")} />
        <BulletText text={_("Never go alone to meet a buyer / seller, always take someone with you.")} />
        <BulletText text={_("Check and inspect the product properly before purchasing it.")} />
        <BulletText
          text={_("Never pay anything in advance or transfer money before inspecting the product.")}
        />
      </View>
    </Section>
  );
});

const styles = StyleSheet.create({ rules: { gap: Dimensions.ternarySpacing } });
