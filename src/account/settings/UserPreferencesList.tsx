import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, useSelector } from "src/core";
import { Slider } from "src/generic/inputs";
import { TinyDivider } from "src/generic/rows";
import { Text, useTheme } from "src/kit";
import { Dimensions, selectFontSizeModifier, setFontSizeModifier, useAdjustedSize } from "src/theme";

const SAMPLE_LETTER = "A";
const LARGEST_MODIFIER = 3;

function FontSizeRow() {
  const theme = useTheme();
  const dispatch = useDispatch();
  return (
    <View style={styles.block}>
      <Text category="h5" role="heading" style={{ fontSize: useAdjustedSize(18) }}>
        {_("Font size")}
      </Text>
      <View style={styles.scale}>
        <Text aria-hidden style={styles.small}>
          {SAMPLE_LETTER}
        </Text>
        <Slider
          testID="fontSizeSlider"
          accessibilityLabel={_("Font size")}
          min={0}
          max={LARGEST_MODIFIER}
          step={1}
          value={useSelector(selectFontSizeModifier)}
          onSlidingComplete={(modifier) => dispatch(setFontSizeModifier(modifier))}
          color={theme.grey_05}
          trackColor={theme.grey_03}
          style={styles.slider}
        />
        <Text aria-hidden style={styles.large}>
          {SAMPLE_LETTER}
        </Text>
      </View>
    </View>
  );
}

export const UserPreferencesList = () => (
  <ScrollView>
    <FontSizeRow />
    <TinyDivider />
  </ScrollView>
);

const styles = StyleSheet.create({
  block: { padding: Dimensions.primarySpacing, gap: Dimensions.ternarySpacing },
  scale: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  slider: { flex: 1, height: 40 },
  small: { fontSize: 14, lineHeight: 16 },
  large: { fontSize: 17, lineHeight: 19 },
});
