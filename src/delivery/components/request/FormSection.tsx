import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { TinyDivider } from "src/generic";
import { Text, Touchable } from "src/kit";
import { Dimensions } from "src/theme";

interface FormSectionProps {
  title?: string;
  /** Shows "Edit" beside the title. */
  onEdit?: () => void;
  children?: ReactNode;
}

export const FormSection = ({ title, onEdit, children }: FormSectionProps) => (
  <View style={styles.section}>
    {title ? (
      <View style={styles.header}>
        <Text category="s1" role="heading">
          {title}
        </Text>
        {onEdit && (
          <Touchable
            {...addTestID("editSection")}
            accessibilityLabel={`${_("Edit")}: ${title}`}
            style={styles.edit}
            onPress={() => onEdit()}
          >
            <Text category="s2" style={styles.underlined}>
              {_("Edit")}
            </Text>
          </Touchable>
        )}
      </View>
    ) : null}
    <View style={styles.body}>{children}</View>
    <TinyDivider />
  </View>
);

const styles = StyleSheet.create({
  section: { marginBottom: Dimensions.elementSpacing },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 44 },
  edit: { minHeight: 44, minWidth: 44, alignItems: "flex-end", justifyContent: "center" },
  underlined: { textDecorationLine: "underline" },
  body: { gap: Dimensions.ternarySpacing, paddingBottom: Dimensions.primarySpacing },
});
