import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { renderArrowRight, TinyDivider } from "src/generic/rows";
import { type AccessoryProps, Icon, ListItem, useTheme } from "src/kit";
import { Dimensions, type IconName } from "src/theme";

interface MyAccountSectionRowProps {
  title: string;
  description?: string;
  icon: IconName;
  onPress?: () => void;
  testID?: string;
  disableArrow?: boolean;
  disabled?: boolean;
}

/** A row of the account's tab with the line beneath it. */
export function MyAccountSectionRow({
  icon,
  onPress,
  testID = "myAccountSectionRow",
  disableArrow,
  disabled,
  ...texts
}: MyAccountSectionRowProps) {
  const theme = useTheme();
  return (
    <>
      <ListItem
        {...texts}
        {...addTestID(testID)}
        appearance="large"
        disabled={disabled}
        onPress={onPress && (() => onPress())}
        accessoryLeft={({ style }: AccessoryProps) => <Icon name={icon} style={[style, styles.icon]} />}
        accessoryRight={disableArrow || disabled ? undefined : renderArrowRight}
        style={disabled && { backgroundColor: theme.grey_02 }}
      />
      <View style={styles.inset}>
        <TinyDivider />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  icon: { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary },
  inset: { marginHorizontal: Dimensions.primarySpacing },
});
