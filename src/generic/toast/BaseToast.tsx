import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { Button, Icon, Text, type Theme, Touchable, useThemedStyles } from "src/kit";
import { Dimensions, Icons, Shadows } from "src/theme";
import { toastService } from "./service";
import type { ToastProps } from "./types";

interface BaseToastProps extends Omit<ToastProps, "action"> {
  title?: string;
  message?: string;
  borderColor: string;
  width: number;
}

export function BaseToast(props: BaseToastProps) {
  const { title, message, borderColor, width, onPress, onActionPress, buttonActionText } = props;
  const styles = useThemedStyles(createStyles);
  const Texts = onPress ? Touchable : View;
  return (
    <View style={[styles.card, { borderStartColor: borderColor, width }]}>
      <Texts {...(onPress && { onPress })} style={[styles.texts, title ? styles.besideClose : null]}>
        {title ? <Text category="s1">{title}</Text> : null}
        {message ? (
          <Text category="p2" appearance="hint">
            {message}
          </Text>
        ) : null}
        {buttonActionText && onActionPress ? (
          <Button appearance="tertiary" size="medium" style={styles.action} onPress={onActionPress}>
            {buttonActionText}
          </Button>
        ) : null}
      </Texts>
      {title ? (
        <Touchable accessibilityLabel={_("Close")} style={styles.close} onPress={toastService.hide}>
          <Icon name={Icons.CLOSE_1} style={styles.closeIcon} />
        </Touchable>
      ) : null}
    </View>
  );
}

const CLOSE_AREA = 44;

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flexDirection: "row",
      backgroundColor: theme["background-basic-color-1"],
      borderWidth: 1,
      borderColor: theme["border-basic-color-3"],
      borderStartWidth: 5,
      borderRadius: Dimensions.secondaryBorderRadius,
      boxShadow: Shadows.toast,
      maxWidth: "100%",
    },
    texts: { flex: 1, padding: Dimensions.secondarySpacing, gap: Dimensions.elementSpacing },
    besideClose: { paddingEnd: 0 },
    action: { alignSelf: "flex-end" },
    close: { width: CLOSE_AREA, height: CLOSE_AREA, alignItems: "center", justifyContent: "center" },
    closeIcon: { width: Dimensions.iconTernary, height: Dimensions.iconTernary, tintColor: theme.grey_08 },
  });
