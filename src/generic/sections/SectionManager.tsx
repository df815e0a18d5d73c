import { createContext, type ReactNode, type RefObject, useContext, useEffect, useMemo, useRef } from "react";
import { type ScrollView, View, type ViewProps } from "react-native";
import { AdExtraFieldsKeys } from "src/domain";
import { focusFirstIn } from "src/kit";
import { Dimensions } from "src/theme";

/** Asked only when it is needed: a browser does not tell when an element has moved. */
type MeasureOffset = () => Promise<number>;

interface SectionManager {
  /** Answers a function that takes the section out again. */
  registerSection: (key: string, measure: MeasureOffset, focus?: () => void) => () => void;
  /** Goes to the topmost of the named sections, and gives it the focus. */
  scrollToSection: (...keys: string[]) => Promise<void>;
}

const PRICE_SECTION = "priceSection";
/** The fields that the form shows together in its price section. */
const priceFields = new Set<string>([
  AdExtraFieldsKeys.PRICE,
  AdExtraFieldsKeys.PRICE_TYPE,
  AdExtraFieldsKeys.SECONDARY_PRICE,
  AdExtraFieldsKeys.DOWN_PAYMENT,
  AdExtraFieldsKeys.INSTALLMENT_PLAN,
  AdExtraFieldsKeys.PAYMENT_OPTIONS,
  AdExtraFieldsKeys.RENTAL_PERIOD,
  AdExtraFieldsKeys.INSURANCE,
]);

const sectionOf = (key: string): string => (priceFields.has(key) ? PRICE_SECTION : key);

export function createSectionManager(
  scrollRef: RefObject<Pick<ScrollView, "scrollTo"> | null>,
): SectionManager {
  const sections = new Map<MeasureOffset, { name: string; focus?: () => void }>();
  return {
    registerSection: (key, measure, focus) => {
      sections.set(measure, { name: sectionOf(key), focus });
      return () => void sections.delete(measure);
    },
    scrollToSection: async (...keys) => {
      const wanted = [...sections].filter(([, { name }]) => keys.map(sectionOf).includes(name));
      const measured = await Promise.all(
        wanted.map(async ([measure, { focus }]) => ({ offset: await measure(), focus })),
      );
      const topmost = measured.sort((one, other) => one.offset - other.offset)[0];
      if (topmost) {
        const y = Math.max(0, topmost.offset - Dimensions.secondarySpacing);
        scrollRef.current?.scrollTo({ x: 0, y, animated: true });
        topmost.focus?.();
      }
    },
  };
}

const outsideOfProvider = createSectionManager({ current: null });
const SectionManagerContext = createContext(outsideOfProvider);

interface SectionManagerProviderProps {
  children?: ReactNode;
  /** The vertical scroll view that holds the sections. */
  scrollRef: RefObject<ScrollView | null>;
}

/** Lets everything inside a scroll view be scrolled to by name. */
export function SectionManagerProvider({ children, scrollRef }: SectionManagerProviderProps) {
  const manager = useMemo(() => createSectionManager(scrollRef), [scrollRef]);
  return <SectionManagerContext value={manager}>{children}</SectionManagerContext>;
}

export const useRegisterSection = () => useContext(SectionManagerContext).registerSection;
export const useScrollToSection = () => useContext(SectionManagerContext).scrollToSection;

interface ScrollableElementProps extends ViewProps {
  /** The name by which others scroll to it. */
  elementKey?: string;
}

/** Stands directly in the scroll view's content, so that its top is a scroll position. */
export function ScrollableElement({ elementKey, ...view }: ScrollableElementProps) {
  const registerSection = useRegisterSection();
  const ref = useRef<View>(null);
  useEffect(() => {
    const measure = () => new Promise<number>((resolve) => ref.current?.measure((_x, y) => resolve(y)));
    return elementKey ? registerSection(elementKey, measure, () => focusFirstIn(ref.current)) : undefined;
  }, [elementKey, registerSection]);
  return <View {...view} ref={ref} collapsable={false} />;
}
