import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useBrandName } from "src/api/settings";
import { _, addTestID } from "src/core";
import { Text, type TextCategory, Touchable } from "src/kit";
import { useNavigateToPrivacyPolicy, useNavigateToTermsAndConditions } from "src/navigation";
import { commonStyles, Dimensions } from "src/theme";

export interface TermsAndConditionsCTAProps {
  style?: StyleProp<ViewStyle>;
  /** Leads in to the links. */
  text?: string;
  textCategory?: TextCategory;
  ctaCategory?: TextCategory;
}

interface PageLinkProps {
  text: string;
  category: TextCategory;
  testID: string;
  onPress: () => void;
}

const PageLink = ({ text, category, testID, onPress }: PageLinkProps) => (
  <Touchable
    {...addTestID(testID)}
    role="link"
    activeOpacity={0.5}
    hitSlop={Dimensions.secondarySpacing}
    onPress={onPress}
  >
    <Text category={category} style={commonStyles.textUnderlined}>
      {text}
    </Text>
  </Touchable>
);

/** Going on means to accept these pages. */
export function TermsAndConditionsCTA({
  style,
  text = _("If you continue, you are accepting"),
  textCategory = "p2",
  ctaCategory = "s2",
}: TermsAndConditionsCTAProps) {
  const brandName = useBrandName();
  const openTerms = useNavigateToTermsAndConditions();
  const openPrivacyPolicy = useNavigateToPrivacyPolicy();
  const category = ctaCategory || textCategory;
  return (
    <View style={[styles.container, style]}>
      <Text category={textCategory}>{text}</Text>
      <View style={styles.links}>
        <PageLink
          text={_("{brandName} Terms and Conditions", { brandName })}
          category={category}
          testID="termsAndConditionsCTA"
          onPress={openTerms}
        />
        <Text category={textCategory}>{_("and")}</Text>
        <PageLink
          text={_("Privacy Policy")}
          category={category}
          testID="privacyPolicyCTA"
          onPress={openPrivacyPolicy}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: "center", gap: Dimensions.elementSpacing },
  links: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: Dimensions.elementSpacing },
});
