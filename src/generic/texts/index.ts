export { ForwardLabel } from "./ForwardLabel";
export { HighlightedText } from "./HighlightedText";
export { type HtmlRendererProps, HtmlText } from "./html/HtmlText";
export { decodeCharacterReferences } from "./html/parse";
export { OtpTimerPrompt } from "./OtpTimerPrompt";
export { ReadMore, type ReadMoreProps } from "./ReadMore";
export { SectionHeader } from "./SectionHeader";
