import { computeImageURL, type ImageReference, KORDA_API, ThumbnailSize } from "src/core";
import { UserAvatarVariant } from "src/generic/display";
import { LOCAL_PICTURE_PREFIX } from "./constants";

/** What an avatar shows: the first of these that is there. */
export interface UserAvatarDescription {
  source?: { uri: string };
  name?: string;
  variant?: UserAvatarVariant;
}

export interface AvatarOwner {
  externalID?: string | null;
  name?: string | null;
}

/** The image host keeps a fresh picture in a folder of its own first. */
const TEMPORARY = "TEMP_";

const variants = [
  UserAvatarVariant.YELLOW,
  UserAvatarVariant.DARK_GREEN,
  UserAvatarVariant.AQUA,
  UserAvatarVariant.TURQUOISE,
];

function chooseVariant(externalID: string | null | undefined): UserAvatarVariant | undefined {
  const number = externalID ? Number.parseInt(externalID.split("-")[0] ?? "", 16) : 0;
  return variants[number % variants.length];
}

export function describeWithoutPicture(
  { externalID, name }: AvatarOwner,
  withInitials: boolean,
): UserAvatarDescription {
  if (!withInitials) {
    return { variant: chooseVariant(externalID) };
  }
  return name ? { name } : {};
}

function getPictureAddress(id: string, size: ThumbnailSize): string | null {
  if (id.startsWith(LOCAL_PICTURE_PREFIX)) {
    return id.slice(LOCAL_PICTURE_PREFIX.length);
  }
  if (id.startsWith(TEMPORARY)) {
    const name = id.slice(TEMPORARY.length);
    return name && `${KORDA_API.thumbnailsURL}/temp/${name}`;
  }
  return computeImageURL({ id }, { size, encoding: "jpeg" });
}

export function describeProfilePicture(
  pictureID: string | null | undefined,
  size: ThumbnailSize = ThumbnailSize.SMALL,
): UserAvatarDescription | null {
  const uri = pictureID && getPictureAddress(pictureID, size);
  return uri ? { source: { uri } } : null;
}

export function describePicture(image: ImageReference | null | undefined): UserAvatarDescription | null {
  const uri = computeImageURL(image, { encoding: "jpeg" });
  return uri ? { source: { uri } } : null;
}
