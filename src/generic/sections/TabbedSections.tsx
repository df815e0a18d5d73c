import {
  cloneElement,
  type ReactElement,
  type ReactNode,
  type RefObject,
  useCallback,
  useRef,
  useState,
} from "react";
import { type LayoutChangeEvent, type ScrollView, StyleSheet, View, type ViewProps } from "react-native";
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { elementsIn } from "src/kit";
import { useAdjustedSize } from "src/theme";
import { findActiveSection, sectionThreshold } from "./activeSection";
import { SectionTabs, type SectionTabsHandle } from "./SectionTabs";

interface TabbedSectionProps extends ViewProps {
  /** The title of the section's tab; no two sections may have the same. */
  title: string;
}

export const TabbedSection = ({ title: _title, ...props }: TabbedSectionProps) => <View {...props} />;

interface TabbedSectionsProps {
  /** `TabbedSection` elements. */
  children?: ReactNode;
  /** How far the enclosing vertical scroll view has moved. */
  scrollValue: SharedValue<number>;
  scrollRef: RefObject<ScrollView | null>;
  /** The height of all that stands above the sections. */
  offset: SharedValue<number>;
  /** The height of the header over the content, under which the tabs stay. */
  stickyOffset: SharedValue<number>;
}

type Section = ReactElement<TabbedSectionProps>;
const TAB_BAR_HEIGHT = 55;

function Tabbed({
  sections,
  scrollValue,
  scrollRef,
  offset,
  stickyOffset,
}: Omit<TabbedSectionsProps, "children"> & { sections: Section[] }) {
  const tabs = useRef<SectionTabsHandle>(null);
  const [active, setActive] = useState(0);
  // Phones read a shared value back too late to change it section by section.
  const measured = useRef<(number | undefined)[]>([]);
  const heights = useSharedValue<(number | undefined)[]>([]);
  const tabBarHeight = useAdjustedSize(TAB_BAR_HEIGHT);
  // Browsers don't report that a section moved when one above it grew.
  const positions = useDerivedValue(() => {
    let end = offset.value + tabBarHeight;
    return heights.value.map((height = 0) => {
      end += height;
      return end - height;
    });
  });

  const activate = useCallback((index: number) => {
    setActive(index);
    tabs.current?.show(index);
  }, []);
  useAnimatedReaction(
    () => findActiveSection(scrollValue.value, positions.value, heights.value),
    (index, previous) => {
      if (index !== previous) {
        scheduleOnRN(activate, index);
      }
    },
    [activate],
  );
  const place = useAnimatedStyle(() => {
    const moved = Math.max(0, scrollValue.value - (offset.value - stickyOffset.value));
    return {
      top: offset.value,
      transform: [{ translateY: moved }],
      boxShadow: `0 4px 4.65px rgba(0, 0, 0, ${moved > 0 ? 0.33 : 0})`,
    };
  });

  const measure = (index: number) => (event: LayoutChangeEvent) => {
    measured.current[index] = event.nativeEvent.layout.height;
    heights.value = [...measured.current];
  };
  const open = (index: number) =>
    scrollRef.current?.scrollTo({
      y: sectionThreshold(positions.value[index], heights.value[index]),
      animated: true,
    });
  return (
    <>
      <Animated.View style={[styles.bar, place]}>
        <SectionTabs
          ref={tabs}
          titles={sections.map(({ props }) => props.title)}
          selectedIndex={active}
          onSelect={open}
        />
      </Animated.View>
      <View style={{ height: tabBarHeight }} />
      {sections.map((section, index) => cloneElement(section, { onLayout: measure(index) }))}
    </>
  );
}

/**
 * Sections of a vertical scroll view under tabs that stay in sight and follow the scrolling. They stand directly in the
 * scroll view's content.
 */
export function TabbedSections({ children, ...props }: TabbedSectionsProps) {
  const sections = elementsIn<TabbedSectionProps>(children);
  return sections.length < 2 ? children : <Tabbed {...props} sections={sections} />;
}

const styles = StyleSheet.create({
  bar: { position: "absolute", start: 0, end: 0, zIndex: 8, elevation: 8 },
});
