export { ContentPreviewScrollView } from "./ContentPreviewScrollView";
export { HorizontalFlatList, type HorizontalFlatListProps } from "./HorizontalFlatList";
export { LazySection } from "./LazySection";
export { LoopingCarousel } from "./LoopingCarousel";
export { ScrollArea } from "./ScrollArea";
export { ScrollWithReset } from "./ScrollWithReset";
export { useComponentHeight } from "./useComponentHeight";
export { type DataProvider, useDataProvider } from "./useDataProvider";
export { useStrip } from "./useStrip";
