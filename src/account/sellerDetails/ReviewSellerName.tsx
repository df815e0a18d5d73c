import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { TextFormFieldInput, type TextFormFieldInputProps } from "src/generic/inputs";
import { Icon } from "src/kit";
import { Dimensions, Icons } from "src/theme";

const AVATAR_SIZE = 3 * Dimensions.iconPrimary;

export function ReviewSellerName({ style, ...input }: TextFormFieldInputProps) {
  return (
    <View style={styles.row}>
      <Icon name={Icons.AVATAR} width={AVATAR_SIZE} height={AVATAR_SIZE} />
      <TextFormFieldInput
        label={_("Your name")}
        size="medium"
        autoCapitalize="words"
        autoComplete="name"
        testID="reviewSellerDetailsNameInput"
        {...input}
        style={[styles.input, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", gap: Dimensions.primarySpacing },
  input: { flex: 1 },
});
