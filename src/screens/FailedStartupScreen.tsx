import { _, restartApp } from "src/core";
import { LogoScreen, LogoScreenButton, LogoScreenText, LogoScreenTitle } from "src/generic";
import { type AccessoryProps, Icon } from "src/kit";
import { Icons } from "src/theme";

const renderRefresh = (props?: AccessoryProps) => <Icon {...props} name={Icons.REFRESH} />;

export default function FailedStartupScreen() {
  return (
    <LogoScreen>
      <LogoScreenTitle>{_("Oops... something went wrong")}</LogoScreenTitle>
      <LogoScreenText>
        {[_("You might have slow internet connection."), _("Please try reloading the app.")].join("\n")}
      </LogoScreenText>
      <LogoScreenButton accessoryLeft={renderRefresh} onPress={restartApp}>
        {_("Reload app")}
      </LogoScreenButton>
    </LogoScreen>
  );
}
