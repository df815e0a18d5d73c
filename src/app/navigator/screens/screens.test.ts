import { MainRoutes, MainTabRoutes, ModalRoutes } from "src/navigation";
import { expect, test } from "vitest";
import { authScreens, commonScreens, editionScreens, identityVerificationScreens } from "./mainScreens";
import { modalScreens } from "./modalScreens";
import { tabScreens } from "./tabScreens";

test("every route has one screen, apart from those that this edition leaves out", () => {
  const registered = [
    ...[identityVerificationScreens, authScreens, commonScreens, modalScreens, editionScreens, tabScreens]
      .flat()
      .map(({ name }) => name),
    MainRoutes.TAB,
  ];
  const leftOut = Object.entries(MainRoutes)
    .filter(([member]) => /^KIVO_|^(EXPLORE|QUICK)_LOCATIONS_FILTER$|^LIVE_CHAT_SUPPORT$/.test(member))
    .map(([, name]) => name);
  const all = [MainRoutes, MainTabRoutes, ModalRoutes].flatMap((group) => Object.values<string>(group));
  expect([...registered, ...leftOut].sort()).toEqual(all.sort());
});
