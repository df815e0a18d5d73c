import { links, type ShareResult } from "src/platform/links";

interface SocialLink {
  title: string;
  url: string;
  imageURL?: string;
}

/** Opens the device's share sheet. */
export const shareSocialLink = ({ title, url, imageURL }: SocialLink): Promise<ShareResult> =>
  links.share({ title, url, imageURL });
