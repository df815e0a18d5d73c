export { HighlightedText, type HighlightedTextProps } from "./HighlightedText";
export { type HtmlRendererProps, HtmlText, type HtmlTextProps } from "./html/HtmlText";
export { OtpTimerPrompt } from "./OtpTimerPrompt";
export { ReadMore, type ReadMoreProps } from "./ReadMore";
export { SectionHeader, type SectionHeaderProps } from "./SectionHeader";
export { type SocialLink, shareSocialLink } from "./shareSocialLink";
export { type DocumentDownload, type DocumentReference, useDownloadDocument } from "./useDownloadDocument";
export { openLink, useOpenLink } from "./useOpenLink";
