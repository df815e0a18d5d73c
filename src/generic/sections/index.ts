export {
  ScrollableElement,
  SectionManagerProvider,
  useRegisterSection,
  useScrollToSection,
} from "./SectionManager";
export { SwipedPages } from "./SwipedPages";
export { TabbedSection, TabbedSections } from "./TabbedSections";
export { TopTabBar } from "./TopTabBar";
