import { StyleSheet } from "react-native";
import { useBankAccountInfo, useFullAppName } from "src/api/settings";
import { _ } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { Footer, Screen, ScrollArea } from "src/generic";
import { Button, Text } from "src/kit";
import { MainRoutes, useNavigation, useRouteParams } from "src/navigation";
import { FreeAdUndertakingActions, FreeAdUndertakingChannel } from "src/posting";
import { Dimensions } from "src/theme";
import { BorderedCard } from "../components/BorderedCard";
import { FreeAdUndertakingHeader } from "../components/titledHeaders";

const BankInfo = ({ label, value }: { label: string; value: string }) => (
  <Text>
    {`${label}: `}
    <Text category="s1">{value}</Text>
  </Text>
);

function BankAccount() {
  const account = useBankAccountInfo();
  return account ? (
    <>
      <BankInfo label={_("Account no")} value={account.accountNo} />
      <BankInfo label={_("IBAN")} value={account.IBAN} />
      <BankInfo label={_("Bank Name")} value={account.bankName} />
      <BankInfo label={_("Account Title")} value={account.accountTitle} />
    </>
  ) : null;
}

/** The seller pledges a fee on the sale, or features the ad instead. */
export default function FreeAdUndertakingScreen() {
  const { ad } = useRouteParams(MainRoutes.FREE_AD_UNDERTAKING);
  const appName = useFullAppName();
  const navigation = useNavigation();
  useBackButtonHandler();
  const choose = (type: FreeAdUndertakingActions) => () => {
    if (navigation.isFocused()) {
      FreeAdUndertakingChannel.put({ type, ad });
    }
  };
  return (
    <Screen header={<FreeAdUndertakingHeader />}>
      <ScrollArea bounces={false} showsVerticalScrollIndicator={false}>
        <BorderedCard style={styles.declaration}>
          <Text category="s2" appearance="hint">
            {_("Declaration")}
          </Text>
          <Text>
            {_(
              "I promise that if I succeed in making a sale through {appName}, I will pay 1% of the sale value to {appName} within 10 days of receiving my full price.",
              { appName },
            )}
          </Text>
          <Text category="p2" appearance="hint">
            {_(
              "Note: This pledge is only applicable to free ad posting. If you purchase a Featured Ad, this pledge will not apply to you.",
            )}
          </Text>
          <BankAccount />
        </BorderedCard>
      </ScrollArea>
      <Footer>
        <Button
          size="large"
          appearance="ghost"
          style={styles.first}
          onPress={choose(FreeAdUndertakingActions.MARK_AS_FEATURED)}
        >
          {_("Feature Your Ad")}
        </Button>
        <Button
          size="large"
          style={styles.button}
          onPress={choose(FreeAdUndertakingActions.MARK_AS_FREE_AD_UNDERTAKING)}
        >
          {_("I Agree")}
        </Button>
      </Footer>
    </Screen>
  );
}

const { primarySpacing, ternarySpacing } = Dimensions;

const styles = StyleSheet.create({
  declaration: { margin: primarySpacing, gap: primarySpacing },
  button: { flex: 1 },
  first: { flex: 1, marginEnd: ternarySpacing, paddingHorizontal: 0 },
});
