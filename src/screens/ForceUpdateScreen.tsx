import { useBrandName } from "src/api/settings";
import { _, addTestID, BRANDING } from "src/core";
import { LogoScreen, LogoScreenButton, LogoScreenText, useOpenLink } from "src/generic";

export default function ForceUpdateScreen() {
  const brandName = useBrandName();
  const openStore = useOpenLink(BRANDING.marketURL);
  const openWebsite = useOpenLink(BRANDING.canonicalUrl);
  return (
    <LogoScreen>
      <LogoScreenText role="heading">
        {_(
          "{brandName} has a bright new version for you! If you're not able to update, visit {brandName} website in your web browser.",
          { brandName },
        )}
      </LogoScreenText>
      <LogoScreenButton {...addTestID("updateVersionButton")} onPress={openStore}>
        {_("Update").toUpperCase()}
      </LogoScreenButton>
      <LogoScreenButton {...addTestID("goToWebsiteButton")} appearance="outline" onPress={openWebsite}>
        {_("Visit {brandName} Website", { brandName })}
      </LogoScreenButton>
    </LogoScreen>
  );
}
