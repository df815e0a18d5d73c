import { links, type ShareResult } from "src/platform/links";

interface SocialLink {
  title: string;
  url: string;
  imageURL?: string;
}

/** Opens the device's share sheet. An app's page in Apple's store goes out as one that every phone can open. */
export const shareSocialLink = ({ title, url, imageURL }: SocialLink): Promise<ShareResult> =>
  links.share({ title, url: url.replace(/^itms-apps:/, "https:"), imageURL });
