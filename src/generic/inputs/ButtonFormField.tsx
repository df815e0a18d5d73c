import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Button, type ButtonProps, Text } from "src/kit";
import { Dimensions } from "src/theme";
import type { FormFieldBinding } from "../forms";

type State = Pick<FormFieldBinding, "isValid" | "errorCaption" | "wasTouched">;

interface ButtonFormFieldProps extends Omit<ButtonProps, "status">, Partial<State> {
  headerText?: string;
  caption?: string;
}

/** A button that stands for a field whose value is entered elsewhere. */
export function ButtonFormField({
  headerText,
  caption,
  errorCaption,
  isValid,
  wasTouched,
  size = "large",
  testID = "buttonFormField",
  ...button
}: ButtonFormFieldProps) {
  return (
    <View>
      {headerText && (
        <Text category="s2" style={styles.header}>
          {headerText}
        </Text>
      )}
      <Button
        {...button}
        {...addTestID(testID)}
        size={size}
        status={wasTouched && !isValid ? "danger" : "primary"}
      />
      <Text category="c1" appearance="hint" style={styles.caption}>
        {errorCaption ?? caption ?? " "}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: Dimensions.ternarySpacing },
  caption: { marginTop: Dimensions.elementSpacing },
});
