export { ContentPreviewScrollView, type ContentPreviewScrollViewProps } from "./ContentPreviewScrollView";
export { HorizontalFlatList, type HorizontalFlatListProps } from "./HorizontalFlatList";
export { LazySection } from "./LazySection";
export { LoopingCarousel } from "./LoopingCarousel";
export { ScrollWithReset, type ScrollWithResetProps } from "./ScrollWithReset";
export { type ComponentHeight, useComponentHeight } from "./useComponentHeight";
export { type DataProvider, useDataProvider } from "./useDataProvider";
export { type StripSize, useStrip } from "./useStrip";
