import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { TinyDivider } from "src/generic";
import { Subject, Text } from "src/kit";
import { Dimensions } from "src/theme";

interface FilterContainerProps {
  title?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Sets one control of a filter screen off from the next. */
export const FilterContainer = ({ title, children, style }: FilterContainerProps) => (
  <>
    <View style={[styles.container, style]}>
      {title ? <Text category="s1">{title}</Text> : null}
      <Subject value={title}>{children}</Subject>
    </View>
    <TinyDivider />
  </>
);

const styles = StyleSheet.create({
  container: {
    paddingHorizontal: Dimensions.primarySpacing,
    paddingVertical: Dimensions.secondarySpacing,
    gap: Dimensions.ternarySpacing,
  },
});
