import { createContext, type ReactNode, type RefObject, useContext, useMemo } from "react";
import type { ScrollView } from "react-native";
import { AdExtraFieldsKeys } from "src/domain";
import { Layout, type LayoutProps } from "src/kit";

interface SectionManager {
  registerSection: (key: string, offset: number) => void;
  scrollToSection: (key: string) => void;
}

const PRICE_SECTION = "priceSection";
/** They stand together on the form. */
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
  const offsets = new Map<string, number>();
  return {
    registerSection: (key, offset) => {
      offsets.set(sectionOf(key), offset);
    },
    scrollToSection: (key) => {
      const offset = offsets.get(sectionOf(key));
      if (offset) {
        scrollRef.current?.scrollTo({ x: 0, y: offset, animated: true });
      }
    },
  };
}

const outsideOfProvider: SectionManager = { registerSection: () => {}, scrollToSection: () => {} };
const SectionManagerContext = createContext(outsideOfProvider);

export interface SectionManagerProviderProps {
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

export interface ScrollableElementProps extends Omit<LayoutProps, "onLayout"> {
  /** The name by which others scroll to it. */
  elementKey?: string;
}

/** Stands directly in the scroll view's content, so that its top is a scroll position. */
export function ScrollableElement({ elementKey, ...layout }: ScrollableElementProps) {
  const registerSection = useRegisterSection();
  return (
    <Layout
      {...layout}
      onLayout={({ nativeEvent }) => elementKey && registerSection(elementKey, nativeEvent.layout.y)}
    />
  );
}
