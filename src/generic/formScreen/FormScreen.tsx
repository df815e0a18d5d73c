import { type ReactElement, type ReactNode, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { addTestID } from "src/core";
import { Button } from "src/kit";
import { Dimensions } from "src/theme";
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewProps } from "../layout";
import { Screen, type ScreenProps } from "../screen";
import { KeyboardAwareStickyFooter } from "./KeyboardAwareStickyFooter";

interface SubmitProps {
  disabled?: boolean;
  onSubmit?: () => void;
  submitButtonText?: string;
  /** Stands under the button. */
  footer?: ReactElement | null;
}

interface FormScreenProps
  extends ScreenProps,
    SubmitProps,
    Pick<KeyboardAwareScrollViewProps, "scrollEnabled" | "scrollRef" | "onScroll"> {
  children?: ReactNode;
  innerContainerStyle?: StyleProp<ViewStyle>;
  footerContainerStyle?: StyleProp<ViewStyle>;
  /** Keeps the button above the keyboard; without it the button stands under the content. */
  stickyFooter?: boolean;
  hideSubmitButton?: boolean;
}

function Submit({ disabled, onSubmit, submitButtonText, footer }: SubmitProps) {
  return (
    <>
      <Button size="large" disabled={disabled} onPress={onSubmit} {...addTestID("submitButton")}>
        {submitButtonText}
      </Button>
      {footer && <View style={styles.underButton}>{footer}</View>}
    </>
  );
}

/** Fields that scroll above a submit button. */
export function FormScreen({
  children,
  disabled,
  onSubmit,
  submitButtonText,
  innerContainerStyle,
  footerContainerStyle,
  stickyFooter = true,
  hideSubmitButton = false,
  scrollEnabled = true,
  footer,
  scrollRef,
  onScroll,
  ...screen
}: FormScreenProps) {
  const { bottom } = useSafeAreaInsets();
  const footerStyle = [styles.footer, bottom > 0 && styles.aboveInset, footerContainerStyle];
  const Footer = stickyFooter ? KeyboardAwareStickyFooter : View;
  const [footerHeight, setFooterHeight] = useState(0);
  return (
    <Screen {...screen}>
      <View style={styles.container}>
        <KeyboardAwareScrollView
          scrollRef={scrollRef}
          onScroll={onScroll}
          scrollEnabled={scrollEnabled}
          footerHeight={stickyFooter && !hideSubmitButton ? footerHeight : 0}
          style={styles.scroll}
          contentContainerStyle={[styles.content, innerContainerStyle]}
        >
          {children}
        </KeyboardAwareScrollView>
        {!hideSubmitButton && (
          <Footer
            style={footerStyle}
            onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
          >
            <Submit
              disabled={disabled}
              onSubmit={onSubmit}
              submitButtonText={submitButtonText}
              footer={footer}
            />
          </Footer>
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  scroll: { flex: 1 },
  content: { padding: Dimensions.primarySpacing, paddingBottom: 5 * Dimensions.contentSpacing },
  footer: { padding: Dimensions.primarySpacing },
  aboveInset: { paddingBottom: 0 },
  underButton: { paddingVertical: Dimensions.ternarySpacing },
});
