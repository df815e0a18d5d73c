import { ScrollView, StyleSheet, View } from "react-native";
import { _, addTestID, useSelector } from "src/core";
import { Icon, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { selectLocalSavedAccounts } from "../selectors";
import { AccountsListRow } from "./AccountsListRow";
import { LocalSavedAccountRow } from "./LocalSavedAccountRow";

const { iconPrimary, primarySpacing, primaryBorderRadius } = Dimensions;

function PlusDisc() {
  const theme = useTheme();
  return (
    <View style={[styles.disc, { backgroundColor: theme["avatar-background"] }]}>
      <Icon
        name={Icons.PLUS_OUTLINE}
        width={iconPrimary}
        height={iconPrimary}
        fill={theme["avatar-text-color"]}
      />
    </View>
  );
}

/** A tap on an account logs in to it. */
export function LocalSavedAccountsList({
  onLogIntoAnotherAccountPress,
}: {
  onLogIntoAnotherAccountPress: () => void;
}) {
  const theme = useTheme();
  const accounts = useSelector(selectLocalSavedAccounts);
  const rowStyle = [styles.row, { borderColor: theme["color-basic-input-border"] }];
  return (
    <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.list}>
      {accounts.map((account) => (
        <LocalSavedAccountRow key={account.id} account={account} style={rowStyle} />
      ))}
      <AccountsListRow
        {...addTestID("logIntoAnotherAccount")}
        text={_("Log in with a different account")}
        accessoryLeft={<PlusDisc />}
        style={rowStyle}
        onPress={onLogIntoAnotherAccountPress}
      />
    </ScrollView>
  );
}

const DISC = 56;
const styles = StyleSheet.create({
  list: { alignSelf: "stretch" },
  row: { borderWidth: 1, borderRadius: primaryBorderRadius, marginBottom: primarySpacing },
  disc: { width: DISC, height: DISC, borderRadius: DISC / 2, alignItems: "center", justifyContent: "center" },
});
