import { memo, type ReactNode } from "react";
import { type ColorValue, StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Touchable, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

interface CardListItemProps {
  onPress?: () => void;
  header?: ReactNode;
  bodySeparator?: ReactNode;
  body?: ReactNode;
  testID?: string;
}

export function CardListItem({
  onPress,
  header,
  bodySeparator,
  body,
  testID = "cardListItem",
}: CardListItemProps) {
  const theme = useTheme();
  return (
    <Touchable
      {...addTestID(testID)}
      activeOpacity={0.5}
      style={[styles.listItem, { backgroundColor: theme["background-basic-color-1"] }]}
      onPress={onPress}
    >
      {header}
      {bodySeparator}
      {body}
    </Touchable>
  );
}

interface InfoCardContainerProps {
  children?: ReactNode;
  /** Sets the card's kind off by its leading edge. */
  borderStartColor: ColorValue;
  /** Without it the card is no button. */
  onPress?: () => void;
  testID?: string;
}

export const InfoCardContainer = memo(function InfoCardContainer({
  children,
  borderStartColor,
  onPress,
  testID,
}: InfoCardContainerProps) {
  const theme = useTheme();
  const style = [
    styles.infoCard,
    {
      backgroundColor: theme["background-basic-color-1"],
      borderColor: theme["border-basic-color-3"],
      borderStartColor,
    },
  ];
  const identifier = testID ? addTestID(testID) : undefined;
  return onPress ? (
    <Touchable {...identifier} activeOpacity={0.5} style={style} onPress={onPress}>
      {children}
    </Touchable>
  ) : (
    <View {...identifier} style={style}>
      {children}
    </View>
  );
});

const styles = StyleSheet.create({
  listItem: { flex: 1 },
  infoCard: { justifyContent: "center", borderWidth: Dimensions.borderWidth, borderStartWidth: 4 },
});
