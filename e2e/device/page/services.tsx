import { alerts } from "src/platform/alerts";
import { appLifecycle } from "src/platform/appLifecycle";
import { backButton } from "src/platform/backButton";
import { clock } from "src/platform/clock";
import { connectivity } from "src/platform/connectivity";
import { cookies } from "src/platform/cookies";
import { files } from "src/platform/files";
import { httpFetch } from "src/platform/http";
import { imageResizer } from "src/platform/imageResizer";
import { keyboard } from "src/platform/keyboard";
import { layoutDirection } from "src/platform/layoutDirection";
import { links } from "src/platform/links";
import { permissions } from "src/platform/permissions";
import { showInPhoneFrame } from "src/platform/phoneFrame";
import { secureStore } from "src/platform/secureStore";
import { storage } from "src/platform/storage";
import { system } from "src/platform/system";

const services = {
  alerts,
  appLifecycle,
  backButton,
  clock,
  connectivity,
  cookies,
  files,
  httpFetch,
  imageResizer,
  keyboard,
  layoutDirection,
  links,
  permissions,
  secureStore,
  storage,
  system,
};

declare global {
  interface Window {
    services: typeof services;
  }
}

if (!showInPhoneFrame()) {
  window.services = services;
}
