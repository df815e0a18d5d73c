export { AdCardHeader } from "./AdCardHeader";
export { CardPlaceholder } from "./CardPlaceholder";
export { AdStatusBadge, useDateSummary } from "./status";
export { useAdCTAOptions, useAdMainCTAs } from "./useActions";
export { useAdCardSubtitle } from "./useAdCardSubtitle";
