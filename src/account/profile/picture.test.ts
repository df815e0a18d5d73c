import { eventually, startApp } from "src/app/testing";
import { fakeMethod } from "src/app/testing/fakeMethod";
import { MainRoutes, ModalRoutes, navigate } from "src/navigation";
import { imagePicker } from "src/platform/imagePicker";
import { interactions } from "src/platform/interactions";
import { permissions } from "src/platform/permissions";
import { expect, test } from "vitest";
import { EditProfileActions } from "./constants";

test("the gallery opens when the card with the choice has closed", async () => {
  const app = await startApp({ as: "buyer" });
  const steps: string[] = [];
  fakeMethod(permissions, "check", async () => "granted");
  fakeMethod(imagePicker, "openGallery", async () => {
    steps.push("gallery");
    return { images: [] };
  });
  navigate(MainRoutes.EDIT_PROFILE);
  navigate(ModalRoutes.EDIT_PROFILE_PICTURE);
  const endClosing = interactions.begin();
  app.dispatch({ type: EditProfileActions.CHOOSE_PHOTO_FROM_GALLERY });
  expect(app.navigation.current().name).toBe(MainRoutes.EDIT_PROFILE);
  setTimeout(() => {
    steps.push("closed");
    endClosing();
  }, 50);
  await eventually(() => expect(steps).toEqual(["closed", "gallery"]));
});
