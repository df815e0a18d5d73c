import { ScrollView, StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { Screen, TOP_AND_BOTTOM_EDGES } from "src/generic";
import { Button, Icon, Text } from "src/kit";
import { MainRoutes, navigate, useRouteParams, useShouldShowProTool } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { BorderedCard } from "../components/BorderedCard";
import { textStyles } from "../components/textStyles";
import { resetToOwnAds } from "../ownAdsTab";

export default function PaymentSuccessScreen() {
  const { message = _("Packages purchased successfully") } = useRouteParams(MainRoutes.PAYMENT_SUCCESS);
  const showsProTool = useShouldShowProTool();
  useBackButtonHandler();
  const goToBilling = () => {
    resetToOwnAds(showsProTool);
    navigate(MainRoutes.BILLING_INFORMATION);
  };
  return (
    <Screen edges={TOP_AND_BOTTOM_EDGES} level="2">
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <BorderedCard style={styles.card}>
          <Icon name={Icons.HAPPY_FACE} width={120} height={120} style={styles.face} />
          <Text
            {...addTestID("paymentCompleteBanner")}
            category="h3"
            role="heading"
            style={textStyles.centred}
          >
            {_("Congratulations!")}
          </Text>
          <Text isNews style={textStyles.centred}>
            {message}
          </Text>
          <Button {...addTestID("goToMyAdsButton")} size="large" onPress={() => resetToOwnAds(showsProTool)}>
            {_("Go to My Ads")}
          </Button>
          <Button
            {...addTestID("goToBillingInformationButton")}
            size="large"
            appearance="outline"
            onPress={goToBilling}
          >
            {_("Go to Billing Information")}
          </Button>
        </BorderedCard>
      </ScrollView>
    </Screen>
  );
}

const { primarySpacing, sectionSpacing } = Dimensions;

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "center", padding: primarySpacing },
  card: { gap: primarySpacing, paddingVertical: sectionSpacing },
  face: { alignSelf: "center" },
});
