const english = {
  title: "App permissions",
  hint: "What this app may use on your device",
  browser: "Ask the browser",
  granted: "Allow",
  blocked: "Don't allow",
  camera: "Camera",
  microphone: "Microphone",
  photos: "Photos",
  location: "Location",
  notifications: "Notifications",
  done: "Done",
};

export type SettingsTexts = typeof english;

const arabic: SettingsTexts = {
  title: "أذونات التطبيق",
  hint: "ما يُسمح لهذا التطبيق باستخدامه على جهازك",
  browser: "اسأل المتصفح",
  granted: "سماح",
  blocked: "عدم السماح",
  camera: "الكاميرا",
  microphone: "الميكروفون",
  photos: "الصور",
  location: "الموقع",
  notifications: "الإشعارات",
  done: "تم",
};

export function settingsTexts(): SettingsTexts {
  return document.documentElement.dir === "rtl" ? arabic : english;
}
