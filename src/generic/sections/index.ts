export {
  ScrollableElement,
  SectionManagerProvider,
  useRegisterSection,
  useScrollToSection,
} from "./SectionManager";
export { TabbedSection, TabbedSections } from "./TabbedSections";
export { TopTabBar } from "./TopTabBar";
