import { memo, type ReactNode } from "react";
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { addTestID } from "src/core";
import { Dimensions } from "src/theme";
import { useStrip } from "./useStrip";

interface ContentPreviewScrollViewProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A strip of chips that begins anew whenever they change. */
export const ContentPreviewScrollView = memo(function ContentPreviewScrollView({
  children,
  style,
}: ContentPreviewScrollViewProps) {
  const { strip } = useStrip();
  return (
    <ScrollView
      {...addTestID("scrollView")}
      {...strip}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      style={[styles.strip, style]}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  strip: { marginStart: Dimensions.elementSpacing },
  content: { paddingEnd: Dimensions.ternarySpacing },
});
