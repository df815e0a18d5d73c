import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { ErrorCaption, HighlightedText, ScrollableElement } from "src/generic";
import { Icon, Text, type Theme, Touchable, useThemedStyles } from "src/kit";
import { Dimensions, Icons } from "src/theme";

interface FormFieldContainerProps {
  /** The name by which the form scrolls to it. */
  fieldKey: string;
  errorCaption?: string;
  /** A text input brings most of the space below it along, as the line of its caption. */
  isTextInput?: boolean;
  children: ReactNode;
}

export function FormFieldContainer({
  fieldKey,
  errorCaption,
  isTextInput,
  children,
}: FormFieldContainerProps) {
  const styles = useThemedStyles(createStyles);
  return (
    <ScrollableElement
      {...addTestID(`field-${fieldKey}`)}
      elementKey={fieldKey}
      style={isTextInput ? styles.textInput : styles.container}
    >
      {children}
      {/* Not announced: submitting moves the focus to the first field with an error, and that reads its own. */}
      <ErrorCaption isNews={false} text={errorCaption} />
    </ScrollableElement>
  );
}

interface FieldLabelProps {
  children: string;
  disabled?: boolean;
  accessible?: boolean;
}

/** Looks like the label of a text input. */
export function FieldLabel({ children, disabled, accessible }: FieldLabelProps) {
  const styles = useThemedStyles(createStyles);
  return (
    <Text category="s2" accessible={accessible} style={[styles.label, disabled && styles.disabledText]}>
      {children}
    </Text>
  );
}

interface SellFormRowProps {
  title: string;
  /** Parts between `<em>` and `</em>` stand out. */
  text?: string;
  placeholder?: string;
  errorCaption?: string;
  onPress?: () => void;
  disabled?: boolean;
}

/** A field whose value is picked on another screen. */
export function SellFormRow({
  title,
  text,
  placeholder = "",
  errorCaption = "",
  onPress,
  disabled = false,
}: SellFormRowProps) {
  const styles = useThemedStyles(createStyles);
  const line = text || placeholder;
  const lineStyle = [styles.line, !text && styles.placeholder, disabled && styles.disabledText];
  return (
    <View>
      {/* The control says it, too, and whoever is led to this field shall hear what is wrong with it. */}
      <FieldLabel accessible={false} disabled={disabled}>
        {title}
      </FieldLabel>
      <Touchable
        accessibilityLabel={`${title}: ${line.replace(/<\/?em>/g, "")} ${errorCaption}`.trim()}
        activeOpacity={0.5}
        disabled={disabled}
        onPress={onPress}
        style={[styles.box, disabled && styles.disabledBox, errorCaption !== "" && styles.wrongBox]}
      >
        <HighlightedText text={line} textProps={{ category: "p1", numberOfLines: 1, style: lineStyle }} />
        {!disabled && <Icon name={Icons.ARROW_RIGHT} style={styles.chevron} />}
      </Touchable>
    </View>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    container: { marginBottom: Dimensions.sectionSpacing },
    textInput: { marginBottom: Dimensions.elementSpacing },
    label: { marginBottom: 6, color: theme["color-input-label"] },
    box: {
      flexDirection: "row",
      alignItems: "center",
      minHeight: Dimensions["size-large"],
      paddingStart: 14,
      paddingEnd: Dimensions.ternarySpacing,
      borderWidth: 1,
      borderRadius: Dimensions.primaryBorderRadius,
      borderColor: theme["color-basic-input-border"],
      backgroundColor: theme["color-basic-input-background"],
    },
    disabledBox: {
      borderColor: theme["color-basic-disabled"],
      backgroundColor: theme["color-basic-disabled"],
    },
    wrongBox: { borderColor: theme["color-danger-default"] },
    line: { flex: 1 },
    placeholder: { color: theme["color-input-placeholder"] },
    disabledText: { color: theme["text-disabled-color"] },
    chevron: {
      width: Dimensions.iconPrimary,
      height: Dimensions.iconPrimary,
      tintColor: theme["text-hint-color"],
    },
  });
