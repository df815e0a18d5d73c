import { StyleSheet, View } from "react-native";
import { useEnableLinkSocialAccount } from "src/api/remoteConfig";
import { _ } from "src/core";
import { ButtonFormField } from "src/generic/inputs";
import { Dimensions } from "src/theme";
import { useSocialAccounts } from "../hooks";

export function LinkSocialAccountsSection({ disabled }: { disabled?: boolean }) {
  const whileUnlinked = useEnableLinkSocialAccount() ? _("Connect") : _("Not Connected");
  return (
    <View style={styles.section}>
      {useSocialAccounts().map(({ provider, title, description, connected, onPress }) => (
        <ButtonFormField
          key={provider}
          testID={`link-${provider}`}
          appearance="outline"
          headerText={title}
          caption={description}
          disabled={disabled}
          onPress={onPress}
        >
          {connected ? _("Disconnect") : whileUnlinked}
        </ButtonFormField>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: Dimensions.primarySpacing } });
