import { ScrollView, StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { BottomTabScreen, TOP_EDGE } from "src/generic/screen";
import { Button, Text, Touchable } from "src/kit";
import { useNavigateToLogin, useNavigateToRegister } from "src/navigation";
import { commonStyles, Dimensions } from "src/theme";
import { EventName, PageType, type TrackedEvent } from "src/tracking";
import { GeneralSectionRows, SettingsSectionRow } from "./commonRows";
import { MyAccountHeader } from "./MyAccountHeader";

const loginEvent: TrackedEvent = {
  event: EventName.CLICK_LOGIN,
  parameters: { page_type: PageType.MY_PROFILE },
};
const signUpEvent: TrackedEvent = {
  event: EventName.CLICK_SIGNUP,
  parameters: { page_type: PageType.MY_PROFILE },
};

export function LoggedOutScreen() {
  const logIn = useNavigateToLogin(loginEvent);
  const signUp = useNavigateToRegister(signUpEvent);
  return (
    <BottomTabScreen edges={TOP_EDGE}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <MyAccountHeader profile={null}>
          <Text category="h3" role="heading">
            {_("Log in")}
          </Text>
          <Touchable
            {...addTestID("logToYourAccountBtn")}
            activeOpacity={0.5}
            onPress={logIn}
            style={styles.link}
          >
            <Text category="s1" style={commonStyles.textUnderlined}>
              {_("Log in to your account")}
            </Text>
          </Touchable>
        </MyAccountHeader>
        <GeneralSectionRows />
        <SettingsSectionRow />
        <View style={styles.buttons}>
          <Button {...addTestID("loginBtn")} size="large" onPress={logIn}>
            {_("Log In")}
          </Button>
          <Button {...addTestID("registerBtn")} size="large" appearance="outline" onPress={signUp}>
            {_("Create a new account")}
          </Button>
        </View>
      </ScrollView>
    </BottomTabScreen>
  );
}

const { primarySpacing, secondarySpacing, sectionSpacing } = Dimensions;
const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: "center" },
  buttons: {
    paddingHorizontal: primarySpacing,
    paddingTop: sectionSpacing,
    paddingBottom: 2 * primarySpacing,
    gap: secondarySpacing,
  },
});
