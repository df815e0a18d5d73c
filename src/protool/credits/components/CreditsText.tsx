import { StyleSheet, View } from "react-native";
import { addTestID, formatNumber } from "src/core";
import { Icon, Text, type TextProps } from "src/kit";
import { Dimensions, Icons } from "src/theme";

export const CreditsText = ({
  credits,
  textCategory = "s1",
}: {
  credits: number;
  textCategory?: TextProps["category"];
}) => (
  <View style={styles.row}>
    <Icon name={Icons.COIN} width={Dimensions.iconTernary} height={Dimensions.iconTernary} />
    <Text {...addTestID("availableCredits")} category={textCategory}>
      {formatNumber(credits)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing },
});
