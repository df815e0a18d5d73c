import { useCallback, useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { LogoScreen, LogoScreenButton, LogoScreenText } from "src/generic";
import { Icon, Spinner } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { InternetActions } from "../constants";

/** Milliseconds. The look itself may end at once, and nobody would see that there was one. */
const TIME_TO_SEE = 800;

export default function NoInternetScreen() {
  const dispatch = useDispatch();
  const [isLooking, setLooking] = useState(false);
  const retry = useCallback(() => {
    setLooking(true);
    dispatch({ type: InternetActions.RETRY });
  }, [dispatch]);
  useEffect(() => {
    if (isLooking) {
      const timer = setTimeout(setLooking, TIME_TO_SEE, false);
      return () => clearTimeout(timer);
    }
  }, [isLooking]);
  useBackButtonHandler(retry);
  return (
    <LogoScreen>
      <LogoScreenText role="heading" category="s1" appearance="hint">
        {_("Please check your internet/network connection and try again.")}
      </LogoScreenText>
      <Icon name={Icons.NO_INTERNET_ILLUSTRATION} width="100%" height="30%" />
      <LogoScreenButton onPress={retry} disabled={isLooking} accessoryLeft={isLooking ? Looking : undefined}>
        {_("RETRY")}
      </LogoScreenButton>
    </LogoScreen>
  );
}

const Looking = () => <Spinner size="small" style={styles.looking} />;

const styles = StyleSheet.create({ looking: { marginEnd: Dimensions.primarySpacing / 2 } });
