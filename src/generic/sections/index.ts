export {
  ScrollableElement,
  type ScrollableElementProps,
  SectionManagerProvider,
  type SectionManagerProviderProps,
  useRegisterSection,
  useScrollToSection,
} from "./SectionManager";
export {
  TabbedSection,
  type TabbedSectionProps,
  TabbedSections,
  type TabbedSectionsProps,
} from "./TabbedSections";
export { TopTabBar, type TopTabBarProps } from "./TopTabBar";
