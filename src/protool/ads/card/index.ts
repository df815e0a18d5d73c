export { AdCardHeader } from "./AdCardHeader";
export { CardPlaceholder } from "./CardPlaceholder";
export { AdStatusBadge, useDateSummary } from "./status";
export { useAdCardSubtitle } from "./useAdCardSubtitle";
export { useAdCTAOptions, useAdMainCTAs } from "./useActions";
