import { ACL } from "src/core";
import { files } from "src/platform/files";
import { httpFetch } from "src/platform/http";

/** Sends a photo to a signed storage address. An empty access value leaves the header out. */
export async function uploadPhoto(
  path: string,
  signedURL: string,
  acl: string = ACL.PUBLIC_READ,
): Promise<void> {
  if (!(await files.exists(path))) {
    throw new Error(`File not found ${path}`);
  }
  const body = await files.read(path);
  const { status, statusText } = await httpFetch(signedURL, {
    method: "PUT",
    // The signature in the address is all that the storage host may see.
    credentials: "omit",
    headers: { "Content-Type": "image/jpeg", ...(acl ? { "x-amz-acl": acl } : {}) },
    body,
  });
  if (status !== 200) {
    throw new Error(`Error while uploading image. ${JSON.stringify({ status, statusText })}`);
  }
}
