import { StyleSheet } from "react-native";
import { _, useSelector } from "src/core";
import { selectHasSessionEnded } from "src/session/selectors";
import { Dimensions } from "src/theme";
import { AuthErrorBanner } from "./AuthErrorBanner";

/** Tells why the login is there, to whom did not log out. */
export function SessionEndedNotice() {
  return useSelector(selectHasSessionEnded) ? (
    <AuthErrorBanner
      title={_("You have been logged out")}
      description={_("Your session has ended. Log in to go on where you were.")}
      style={styles.notice}
    />
  ) : null;
}

const styles = StyleSheet.create({ notice: { marginBottom: Dimensions.sectionSpacing } });
