import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { LogoScreen, LogoScreenButton, LogoScreenText } from "src/generic";
import { Icon } from "src/kit";
import { Icons } from "src/theme";
import { InternetActions } from "../constants";

export default function NoInternetScreen() {
  const dispatch = useDispatch();
  const retry = useCallback(() => void dispatch({ type: InternetActions.RETRY }), [dispatch]);
  useBackButtonHandler(retry);
  return (
    <LogoScreen>
      <LogoScreenText category="s1" appearance="hint">
        {_("Please check your internet/network connection and try again.")}
      </LogoScreenText>
      <Icon name={Icons.NO_INTERNET_ILLUSTRATION} width="100%" height="30%" />
      <LogoScreenButton onPress={retry}>{_("RETRY")}</LogoScreenButton>
    </LogoScreen>
  );
}
