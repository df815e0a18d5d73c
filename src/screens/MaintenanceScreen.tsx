import { _ } from "src/core";
import { LogoScreen, LogoScreenText, LogoScreenTitle } from "src/generic";

/** Goes by itself when the remote configuration ends the maintenance. */
export default function MaintenanceScreen() {
  return (
    <LogoScreen>
      <LogoScreenTitle>{_("We're sorry")}</LogoScreenTitle>
      <LogoScreenText>
        {_("Our app is temporarily undergoing maintenance, please check back soon.")}
      </LogoScreenText>
    </LogoScreen>
  );
}
