import { links, type ShareResult } from "src/platform/links";

export interface SocialLink {
  title: string;
  url: string;
}

/** Opens the device's share sheet. */
export const shareSocialLink = ({ title, url }: SocialLink): Promise<ShareResult> =>
  links.share({ title, url });
