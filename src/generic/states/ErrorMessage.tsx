import { useNavigation } from "@react-navigation/native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { Button, type ButtonProps, Icon, Text, type TextProps, type Theme, useThemedStyles } from "src/kit";
import { Dimensions, Icons } from "src/theme";

export function ErrorMessageContainer({ children }: { children?: ReactNode }) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.backdrop}>
      <View style={styles.card}>
        <Icon name={Icons.ALERT_CIRCLE_OUTLINE} style={styles.icon} />
        {children}
      </View>
    </View>
  );
}

export function ErrorMessageTitle({ style, ...props }: TextProps) {
  return <Text isNews role="heading" {...props} style={[centred.text, style]} />;
}

export function ErrorMessageButtonsGroup({ children }: { children?: ReactNode }) {
  return <View style={centred.buttons}>{children}</View>;
}

export function ErrorMessageButton({ style, ...props }: ButtonProps) {
  return <Button {...props} style={[centred.button, style]} />;
}

interface ErrorMessageProps {
  message: string;
  buttonText: string;
  onPress: () => void;
}

/** What failed, with a way on and a way back. */
export function ErrorMessage({ message, buttonText, onPress }: ErrorMessageProps) {
  const navigation = useNavigation();
  return (
    <ErrorMessageContainer>
      <ErrorMessageTitle>{message}</ErrorMessageTitle>
      <ErrorMessageButtonsGroup>
        <ErrorMessageButton {...addTestID("retrySubmitButton")} onPress={onPress}>
          {buttonText}
        </ErrorMessageButton>
        <ErrorMessageButton
          {...addTestID("abortSubmitButton")}
          appearance="outline"
          status="danger"
          onPress={() => navigation.goBack()}
        >
          {_("Abort")}
        </ErrorMessageButton>
      </ErrorMessageButtonsGroup>
    </ErrorMessageContainer>
  );
}

const centred = StyleSheet.create({
  text: { textAlign: "center" },
  buttons: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.ternarySpacing,
  },
  button: { flex: 1 },
});

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    backdrop: {
      flex: 1,
      justifyContent: "center",
      padding: Dimensions.primarySpacing,
      // Dark in both modes: the card must not stand before a white screen at night.
      backgroundColor: theme.grey_07_light,
    },
    card: {
      padding: Dimensions.primarySpacing,
      gap: Dimensions.primarySpacing,
      borderRadius: Dimensions.primaryBorderRadius,
      backgroundColor: theme["background-basic-color-1"],
    },
    icon: {
      alignSelf: "center",
      width: Dimensions.iconPrimary,
      height: Dimensions.iconPrimary,
      tintColor: theme.teal_05,
    },
  });
