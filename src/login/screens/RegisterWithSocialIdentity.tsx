import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { UserAvatar } from "src/account/avatar";
import { useBrandName } from "src/api/settings";
import { _, leftToRight } from "src/core";
import { Text, Touchable } from "src/kit";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { abortRegisterWithSocialIdentity, registerWithSocialIdentity } from "../actions";
import { AccountCard } from "../components/AccountCard";
import { AuthContainerScreen } from "../components/AuthContainerScreen";
import { LoginCTA } from "../components/links";
import { ProceedButton } from "../components/ProceedButton";
import { TermsAndConditionsCTA } from "../components/TermsAndConditionsCTA";
import { loadingSessionStatuses } from "../constants";
import { useIsSessionInStatuses } from "../hooks";

function NotYou() {
  const dispatch = useDispatch();
  return (
    <Touchable
      role="link"
      activeOpacity={0.5}
      hitSlop={Dimensions.secondarySpacing}
      style={styles.notYou}
      onPress={() => dispatch(abortRegisterWithSocialIdentity())}
    >
      <Text category="s1" status="primary">
        {_("Not you?")}
      </Text>
    </Touchable>
  );
}

/** Asks before a provider's account becomes an account here. */
export default function RegisterWithSocialIdentity() {
  const { socialIdentity, account } = useRouteParams(MainRoutes.REGISTER_WITH_SOCIAL_IDENTITY);
  const dispatch = useDispatch();
  const brandName = useBrandName();
  const isBusy = useIsSessionInStatuses(loadingSessionStatuses);
  return (
    <AuthContainerScreen title={_("Create an account")} footerCTA={<LoginCTA />}>
      <Text>
        {_(
          "The selected email is not associated with a {brandName} account. Would you like to continue and create a new account with this email?",
          { brandName },
        )}
      </Text>
      <AccountCard
        title={account.name ?? ""}
        description={account.email || (account.phoneNumber && leftToRight(account.phoneNumber))}
        avatar={<UserAvatar avatar={account.name ? { name: account.name } : {}} />}
        accessoryRight={<NotYou />}
        style={styles.card}
      />
      <TermsAndConditionsCTA
        align="start"
        text={_("By tapping on Agree and Create Account, you agree to")}
        style={styles.terms}
      />
      <ProceedButton disabled={isBusy} onPress={() => dispatch(registerWithSocialIdentity(socialIdentity))}>
        {_("Agree and Create Account")}
      </ProceedButton>
    </AuthContainerScreen>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: Dimensions.sectionSpacing },
  notYou: { marginStart: Dimensions.ternarySpacing },
  terms: { marginBottom: Dimensions.sectionSpacing },
});
