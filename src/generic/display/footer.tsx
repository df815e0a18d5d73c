import { memo, type ReactNode } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { addTestID } from "src/core";
import { type AccessoryProps, Button, Icon, Layout, useTheme } from "src/kit";
import { Dimensions, type IconName } from "src/theme";

/** The row of buttons under a form. */
export function Footer({ children }: { children?: ReactNode }) {
  const theme = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <Layout style={[styles.footer, bottom > 0 && styles.aboveInset, { borderTopColor: theme.grey_03 }]}>
      {children}
    </Layout>
  );
}

interface SubmitButtonProps {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const SubmitButton = memo(function SubmitButton({ text, ...props }: SubmitButtonProps) {
  return (
    <Button size="medium" {...props} {...addTestID("submitButton")}>
      {text}
    </Button>
  );
});

/** An icon beside a button's label. */
export const renderButtonIcon =
  (name: IconName) =>
  ({ style, ...props }: AccessoryProps) => <Icon {...props} name={name} style={[style, styles.icon]} />;

const styles = StyleSheet.create({
  footer: { flexDirection: "row", padding: Dimensions.primarySpacing, borderTopWidth: 1 },
  aboveInset: { paddingBottom: 0 },
  icon: { marginHorizontal: 0 },
});
