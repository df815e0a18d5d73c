import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useBrandName } from "src/api/settings";
import { _, addTestID } from "src/core";
import { Text, type TextCategory, Touchable } from "src/kit";
import { useNavigateToPrivacyPolicy, useNavigateToTermsAndConditions } from "src/navigation";
import { layoutDirection } from "src/platform/layoutDirection";
import { commonStyles, Dimensions } from "src/theme";

interface TermsAndConditionsCTAProps {
  align?: "center" | "start";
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
  align = "center",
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
    <View style={[styles.container, align === "center" && styles.centred, style]}>
      <Text category={textCategory} style={align === "center" && styles.centredText}>
        {text}
      </Text>
      <View style={[styles.links, align === "center" && styles.centredLinks]}>
        <PageLink
          text={_("{brandName} Terms and Conditions", { brandName })}
          category={category}
          testID="termsAndConditionsCTA"
          onPress={openTerms}
        />
        <Text category={textCategory} style={layoutDirection.isRTL && styles.prefix}>
          {_("and")}
        </Text>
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
  container: { alignItems: "flex-start", gap: Dimensions.elementSpacing },
  centred: { alignItems: "center" },
  centredText: { textAlign: "center" },
  links: { flexDirection: "row", flexWrap: "wrap", gap: Dimensions.elementSpacing },
  centredLinks: { justifyContent: "center" },
  /** The Arabic "and" is written together with the next word. */
  prefix: { marginEnd: -Dimensions.elementSpacing },
});
