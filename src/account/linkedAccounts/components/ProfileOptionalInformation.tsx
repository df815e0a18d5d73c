import { Fragment, memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _ } from "src/core";
import { TinyDivider } from "src/generic/rows";
import { Button, Text } from "src/kit";
import { Dimensions } from "src/theme";
import { type SocialAccount, useSocialAccounts } from "../hooks";

type SocialConnectRowProps = Omit<SocialAccount, "provider"> & { style?: StyleProp<ViewStyle> };

function SocialConnectRow({ title, description, connected, onPress, style }: SocialConnectRowProps) {
  return (
    <View style={[styles.block, style]}>
      <Text>{title}</Text>
      <View style={styles.line}>
        <Text category="p2" appearance="hint" style={styles.description}>
          {description}
        </Text>
        <Button appearance={connected ? "outline" : "filled"} onPress={onPress}>
          {connected ? _("disconnect") : _("connect")}
        </Button>
      </View>
    </View>
  );
}

/** The social accounts as compact rows. */
export const ProfileOptionalInformation = memo(function ProfileOptionalInformation() {
  return useSocialAccounts().map(({ provider, ...account }, index) => (
    <Fragment key={provider}>
      {index > 0 && <TinyDivider />}
      <SocialConnectRow {...account} style={index === 0 && styles.first} />
    </Fragment>
  ));
});

const styles = StyleSheet.create({
  block: { marginVertical: Dimensions.primarySpacing, gap: Dimensions.elementSpacing },
  first: { marginTop: 0 },
  line: { flexDirection: "row", alignItems: "center", gap: Dimensions.primarySpacing },
  description: { flex: 1 },
});
