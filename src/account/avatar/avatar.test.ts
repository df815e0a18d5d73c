import { KORDA_API } from "src/core";
import { expect, test, vi } from "vitest";
import { describeProfilePicture, describeWithoutPicture } from "./describe";

vi.mock("src/generic/display", () => ({
  UserAvatarVariant: { AQUA: "aqua", TURQUOISE: "turquoise", YELLOW: "yellow", DARK_GREEN: "darkGreen" },
}));

test.each([
  [undefined, null],
  ["LOCAL_", null],
  ["LOCAL_file:///photo.jpg", "file:///photo.jpg"],
  ["TEMP_", null],
  ["TEMP_abc", `${KORDA_API.thumbnailsURL}/temp/abc`],
  ["abc", `${KORDA_API.thumbnailsURL}/thumbnails/abc-240x180.jpeg`],
])("the picture %j is found at %j", (id, uri) => {
  expect(describeProfilePicture(id)).toEqual(uri && { source: { uri } });
});

test.each([
  [{ name: "Nadia" }, true, { name: "Nadia" }],
  [{}, true, {}],
  [{ name: "Nadia", externalID: "1f-22" }, false, { variant: "turquoise" }],
  [{ externalID: "none" }, false, { variant: undefined }],
  [{}, false, { variant: "yellow" }],
])("%j without a picture, with initials: %s", (owner, withInitials, avatar) => {
  expect(describeWithoutPicture(owner, withInitials)).toEqual(avatar);
});
