import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { Spinner, Text, type Theme, Touchable, useThemedStyles } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { useLoadMoreMargin } from "./movement";

/** The same in every language. */
const LABEL = "Load earlier messages";

interface LoadMoreProps {
  onLoadMore: () => void;
  isLoadingMore: boolean;
  isEndReached: boolean;
}

export function LoadMore({ onLoadMore, isLoadingMore, isEndReached }: LoadMoreProps) {
  const styles = useThemedStyles(createStyles);
  const fontSize = useAdjustedSize(12);
  return (
    <Animated.View style={useLoadMoreMargin()}>
      {!isEndReached && (
        <Touchable
          disabled={isLoadingMore}
          aria-busy={isLoadingMore}
          hitSlop={8}
          style={styles.pill}
          onPress={onLoadMore}
        >
          <Text style={{ fontSize, opacity: isLoadingMore ? 0 : 1 }}>{LABEL}</Text>
          {isLoadingMore && (
            <View style={styles.spinner}>
              <Spinner size="small" />
            </View>
          )}
        </Touchable>
      )}
    </Animated.View>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    pill: {
      alignSelf: "center",
      paddingVertical: Dimensions.elementSpacing,
      paddingHorizontal: Dimensions.primarySpacing,
      borderRadius: 16,
      backgroundColor: theme["background-basic-color-4"],
    },
    spinner: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  });
