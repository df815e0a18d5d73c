import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, addTestID } from "src/core";
import { AppReviewValue } from "src/domain";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";
import { setSelectedOption } from "../actions";
import { useCurrentOptionValue } from "../hooks";

interface Feeling {
  value: AppReviewValue;
  label: string;
  icon: IconName;
}

const feelings = (): readonly Feeling[] => [
  { value: AppReviewValue.HATE, label: _("Hate"), icon: Icons.REVIEW_HATE },
  { value: AppReviewValue.DISLIKE, label: _("Dislike"), icon: Icons.REVIEW_DISLIKE },
  { value: AppReviewValue.NEUTRAL, label: _("Neutral"), icon: Icons.REVIEW_NEUTRAL },
  { value: AppReviewValue.LIKE, label: _("Like"), icon: Icons.REVIEW_LIKE },
  { value: AppReviewValue.LOVE, label: _("Love"), icon: Icons.REVIEW_LOVE },
];

function FeelingButton({ value, label, icon }: Feeling) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const selected = useCurrentOptionValue();
  const color = theme[selected && selected !== value ? "outline-color" : "color-basic-default"];
  return (
    <Touchable
      {...addTestID(`reviewButton-${value}`)}
      aria-pressed={selected === value}
      activeOpacity={0.5}
      style={styles.button}
      onPress={() => dispatch(setSelectedOption(value))}
    >
      <Icon name={icon} width={ICON_SIZE} height={ICON_SIZE} style={{ tintColor: color }} />
      <Text category="c1" style={[styles.label, { color }]}>
        {label}
      </Text>
    </Touchable>
  );
}

export const ButtonsGroup = () => (
  <View style={styles.row}>
    {feelings().map((feeling) => (
      <FeelingButton key={feeling.value} {...feeling} />
    ))}
  </View>
);

const ICON_SIZE = 2 * Dimensions.primarySpacing;

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between" },
  button: { alignItems: "center", minWidth: 56, gap: Dimensions.elementSpacing },
  label: { textAlign: "center" },
});
