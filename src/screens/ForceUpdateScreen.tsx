import { StyleSheet } from "react-native";
import { useBrandName } from "src/api/settings";
import { _, addTestID, BRANDING } from "src/core";
import { LogoScreen, useOpenLink } from "src/generic";
import { Button, Text } from "src/kit";
import { Dimensions } from "src/theme";

export default function ForceUpdateScreen() {
  const brandName = useBrandName();
  const openStore = useOpenLink(BRANDING.marketURL);
  const openWebsite = useOpenLink(BRANDING.canonicalUrl);
  return (
    <LogoScreen>
      <Text style={styles.text}>
        {_(
          "{brandName} has a bright new version for you! If you're not able to update, visit {brandName} website in your web browser.",
          { brandName },
        )}
      </Text>
      <Button {...addTestID("updateVersionButton")} size="large" style={styles.button} onPress={openStore}>
        {_("Update").toUpperCase()}
      </Button>
      <Button {...addTestID("goToWebsiteButton")} size="large" style={styles.button} onPress={openWebsite}>
        {_("Visit {brandName} Website", { brandName })}
      </Button>
    </LogoScreen>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: "center" },
  button: { width: Dimensions.largeLogoWidth },
});
