import { StyleSheet } from "react-native";
import { Chip, type ChipProps } from "src/kit";
import { Dimensions } from "src/theme";

export interface FilterChipProps extends Omit<ChipProps, "children"> {
  text: string;
}

/** One value of a filter, small. */
export const FilterChip = ({ text, style, ...chip }: FilterChipProps) => (
  <Chip size="small" status="info" {...chip} style={[styles.chip, style]}>
    {text}
  </Chip>
);

const styles = StyleSheet.create({ chip: { marginStart: Dimensions.elementSpacing } });
