import { createHmac, randomBytes, timingSafeEqual } from "node:crypto";

const SECRET = randomBytes(32);
const LIFE_IN_SECONDS = 600;

const sign = (imageName: string, acl: string, expires: string): string =>
  createHmac("sha256", SECRET).update(`${imageName}\n${acl}\n${expires}`).digest("hex");

/** The path and query to which one photo may be sent within the next minutes. */
export function signedUploadPath(imageName: string, acl: string, life = LIFE_IN_SECONDS): string {
  const expires = String(Date.now() / 1000 + life);
  const query = new URLSearchParams({ expires, signature: sign(imageName, acl, expires) });
  return `/temp/${encodeURIComponent(imageName)}?${query}`;
}

export function isSignedUpload(
  imageName: string,
  acl: string,
  query: Record<string, string | undefined>,
): boolean {
  const { expires = "", signature = "" } = query;
  const expected = Buffer.from(sign(imageName, acl, expires));
  const given = Buffer.from(signature);
  return (
    Number(expires) * 1000 > Date.now() &&
    given.length === expected.length &&
    timingSafeEqual(given, expected)
  );
}
