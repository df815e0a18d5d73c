export { HighlightedText, type HighlightedTextProps } from "./HighlightedText";
export { type HtmlRendererProps, HtmlText, type HtmlTextProps } from "./html/HtmlText";
export { decodeCharacterReferences } from "./html/parse";
export { OtpTimerPrompt } from "./OtpTimerPrompt";
export { ReadMore, type ReadMoreProps } from "./ReadMore";
export { SectionHeader, type SectionHeaderProps } from "./SectionHeader";
