import { type Ref, useImperativeHandle, useRef } from "react";
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from "react-native";
import { arrowKeys, Text, type Theme, Touchable, useThemedStyles } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { Dimensions } from "src/theme";
import { useStrip } from "../scroll";

export interface SectionTabsHandle {
  /** Brings the tab well into sight. */
  show(index: number): void;
}

interface SectionTabsProps {
  titles: readonly string[];
  selectedIndex: number;
  onSelect: (index: number) => void;
  ref?: Ref<SectionTabsHandle>;
}

export function SectionTabs({ titles, selectedIndex, onSelect, ref }: SectionTabsProps) {
  const styles = useThemedStyles(createStyles);
  const { strip, size, scrollTo } = useStrip();
  const frames = useRef<{ x: number; width: number }[]>([]);
  useImperativeHandle(
    ref,
    () => ({
      show: (index) => {
        const { x, width } = frames.current[index] ?? { x: 0, width: 0 };
        const distance = layoutDirection.isRTL ? size.content - x - width : x;
        scrollTo(Math.max(0, distance - Dimensions.screenWidth / 3), true);
      },
    }),
    [scrollTo, size],
  );
  const measure = (index: number) => (event: LayoutChangeEvent) => {
    frames.current[index] = event.nativeEvent.layout;
  };
  return (
    <ScrollView
      {...strip}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      <View
        role="tablist"
        style={styles.tabs}
        {...arrowKeys({ among: "tab", axis: "horizontal", chooses: true })}
      >
        {titles.map((title, index) => {
          const isSelected = index === selectedIndex;
          return (
            <Touchable
              key={title}
              role="tab"
              aria-selected={isSelected}
              tabIndex={isSelected ? 0 : -1}
              focusInside
              onLayout={measure(index)}
              onPress={() => onSelect(index)}
              style={[styles.tab, isSelected && styles.selected]}
            >
              <Text category="s1" numberOfLines={1}>
                {title}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </ScrollView>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    strip: { backgroundColor: theme.grey_00 },
    content: { flexGrow: 1, minWidth: Dimensions.screenWidth },
    tabs: { flexGrow: 1, flexDirection: "row" },
    tab: {
      flexGrow: 1,
      alignItems: "center",
      justifyContent: "center",
      minHeight: 48,
      paddingHorizontal: Dimensions.primarySpacing,
      borderBottomWidth: 1,
      borderBottomColor: theme["border-basic-color-5"],
    },
    selected: { borderBottomWidth: 3, borderBottomColor: theme["color-primary-default"] },
  });
