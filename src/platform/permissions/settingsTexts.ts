import { inLanguageOfPage } from "../browser/texts.ts";
import type { ControlledPermission } from "../controls.ts";

export interface SettingsTexts {
  title: string;
  hint: string;
  question: string;
  browser: string;
  granted: string;
  blocked: string;
  done: string;
  names: Record<ControlledPermission, string>;
}

const english: SettingsTexts = {
  title: "App permissions",
  hint: "What this app may use on your device",
  question: "Allow this app to use it?",
  browser: "Ask the browser",
  granted: "Allow",
  blocked: "Don't allow",
  done: "Done",
  names: {
    camera: "Camera",
    microphone: "Microphone",
    photos: "Photos",
    files: "Files",
    location: "Location",
    notifications: "Notifications",
    appTracking: "Tracking across apps",
  },
};

const arabic: SettingsTexts = {
  title: "أذونات التطبيق",
  hint: "ما يُسمح لهذا التطبيق باستخدامه على جهازك",
  question: "هل تسمح لهذا التطبيق باستخدامه؟",
  browser: "اسأل المتصفح",
  granted: "سماح",
  blocked: "عدم السماح",
  done: "تم",
  names: {
    camera: "الكاميرا",
    microphone: "الميكروفون",
    photos: "الصور",
    files: "الملفات",
    location: "الموقع",
    notifications: "الإشعارات",
    appTracking: "التتبّع عبر التطبيقات",
  },
};

export const settingsTexts = () => inLanguageOfPage({ english, arabic });
