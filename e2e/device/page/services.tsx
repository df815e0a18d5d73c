import { createRoot } from "react-dom/client";
import { alerts } from "src/platform/alerts";
import { appBadge } from "src/platform/appBadge";
import { appLifecycle } from "src/platform/appLifecycle";
import { audioPlayer } from "src/platform/audioPlayer";
import { audioRecorder } from "src/platform/audioRecorder";
import { backButton } from "src/platform/backButton";
import { clock } from "src/platform/clock";
import { connectivity } from "src/platform/connectivity";
import { cookies } from "src/platform/cookies";
import { documentPicker } from "src/platform/documentPicker";
import { files } from "src/platform/files";
import { httpFetch } from "src/platform/http";
import { imagePicker } from "src/platform/imagePicker";
import { imageResizer } from "src/platform/imageResizer";
import { keyboard } from "src/platform/keyboard";
import { layoutDirection } from "src/platform/layoutDirection";
import { links } from "src/platform/links";
import { permissions } from "src/platform/permissions";
import { showInPhoneFrame } from "src/platform/phoneFrame";
import { fusedPosition, position } from "src/platform/position";
import { secureStore } from "src/platform/secureStore";
import { storage } from "src/platform/storage";
import { system } from "src/platform/system";
import { CameraScreen } from "./CameraScreen.tsx";
import { PageScreen, type PageScreenProps } from "./PageScreen.tsx";

const root = createRoot(document.getElementById("root") ?? document.body);

const services = {
  alerts,
  appBadge,
  appLifecycle,
  audioPlayer,
  audioRecorder,
  backButton,
  clock,
  connectivity,
  cookies,
  documentPicker,
  files,
  fusedPosition,
  httpFetch,
  imagePicker,
  imageResizer,
  keyboard,
  layoutDirection,
  links,
  permissions,
  position,
  secureStore,
  storage,
  system,
  showCamera: () => root.render(<CameraScreen />),
  showPage: (props: PageScreenProps) => root.render(<PageScreen {...props} />),
};

declare global {
  interface Window {
    services: typeof services;
  }
}

if (!showInPhoneFrame()) {
  window.services = services;
}
