import { useState } from "react";
import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID } from "src/core";
import { TouchableIcon } from "src/generic/menus";
import { Popover, Text, Touchable, useTheme } from "src/kit";
import { Dimensions, Icons, useCommonStyles } from "src/theme";
import type { LocalSavedAccount } from "../../types";
import { removeLocalSavedAccount } from "../actions";

/** Offers to forget the account. */
export function LocalSavedAccountSettingsAccessory({ account }: { account: LocalSavedAccount }) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const { modalBackground } = useCommonStyles();
  const [isOpen, setOpen] = useState(false);
  const toggle = () => setOpen((open) => !open);
  const label = _("Account options");
  const key = account.email || account.phoneNumber || account.id;
  const forget = () => {
    dispatch(removeLocalSavedAccount(account));
    setOpen(false);
  };
  return (
    <Popover
      accessibilityLabel={label}
      visible={isOpen}
      onBackdropPress={toggle}
      backdropStyle={modalBackground}
      anchor={() => (
        <TouchableIcon
          accessibilityLabel={label}
          name={Icons.SETTINGS}
          width={Dimensions.iconPrimary}
          height={Dimensions.iconPrimary}
          fill={theme.grey_04}
          testID={`accountSettingsTouchable-${key}`}
          style={styles.icon}
          onPress={toggle}
        />
      )}
    >
      <Touchable
        {...addTestID(`removeAccountTouchable-${key}`)}
        focusInside
        activeOpacity={0.5}
        onPress={forget}
        style={styles.entry}
      >
        <Text category="s2">{_("Remove account from this device")}</Text>
        <Text category="c1" appearance="hint">
          {_("You will need the password to login again")}
        </Text>
      </Touchable>
    </Popover>
  );
}

const styles = StyleSheet.create({
  icon: { padding: Dimensions.secondarySpacing },
  entry: { padding: Dimensions.primarySpacing, gap: Dimensions.elementSpacing },
});
