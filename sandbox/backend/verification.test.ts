/*
 * Drives the verification routes of a running sandbox over HTTP, from asking for an upload address
 * to handing in the photos.
 */
import { randomUUID } from "node:crypto";
import { afterAll, expect, test } from "vitest";
import { loadSharp } from "../packages.ts";
import { startSandbox } from "../server.ts";
import type { KnownPerson } from "../store/sample/people.ts";
import { findPerson, grantTokens } from "../testing.ts";

const sandbox = await startSandbox();
afterAll(() => sandbox.close());
const jpeg = new Uint8Array(
  await loadSharp()({ create: { width: 8, height: 8, channels: 3, background: "grey" } })
    .jpeg()
    .toBuffer(),
);

async function post(who: KnownPerson, ending: string, body: object): Promise<Response> {
  const user = findPerson(sandbox, who);
  const { accessToken } = await grantTokens(sandbox, user);
  return fetch(`${sandbox.origin}/api/user/${user.externalID}/verification${ending}`, {
    method: "POST",
    headers: { cookie: `kc_access_token=${accessToken}`, "content-type": "application/json" },
    body: JSON.stringify(body),
  });
}

/**
 * Each photo gets a fresh UUID and its own address. That address takes one upload: the second PUT
 * and a GET are answered with 403.
 */
async function upload(who: KnownPerson, imageType: string) {
  const imageID = randomUUID();
  const { presignedURL } = await (
    await post(who, "/presignedUrl", { fileName: imageID, ContentType: "image/jpeg" })
  ).json();
  const put = async () => (await fetch(presignedURL, { method: "PUT", body: jpeg })).status;
  expect([await put(), await put(), (await fetch(presignedURL)).status]).toEqual([200, 403, 403]);
  return { imageID, imageType };
}

// A single "id" is not a complete set. The seller's uploads do not count for the buyer, because
// the owner is part of the stored name. Agents may upload but not apply, which is why their 403
// comes from the last step. A pending request, or an approval with more than 31 days left, gives
// 409, while one about to expire may be renewed.
test.each<[applicant: KnownPerson, uploader: KnownPerson, types: string, status: number]>([
  ["buyer", "buyer", "id selfie selfie", 400],
  ["buyer", "seller", "passport selfie selfie", 400],
  ["agencyAgent", "agencyAgent", "passport selfie selfie", 403],
  ["awaitingVerification", "awaitingVerification", "passport selfie selfie", 409],
  ["seller", "seller", "passport selfie selfie", 409],
  ["expiringVerification", "expiringVerification", "id id selfie selfie", 200],
])("%s hands in photos of %s: %s gives %i", async (applicant, uploader, types, status) => {
  const images = await Promise.all(types.split(" ").map((type) => upload(uploader, type)));
  expect((await post(applicant, "", { images })).status).toBe(status);
});
