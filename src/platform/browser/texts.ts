/** The page's direction tells its language. */
export const inLanguageOfPage = <Texts>({ english, arabic }: { english: Texts; arabic: Texts }): Texts =>
  document.documentElement.dir === "rtl" ? arabic : english;

const english = {
  ok: "OK",
  cancel: "Cancel",
  close: "Close",
  confirm: "Confirm",
  confirmPresence: "Confirm that it is you",
  copyLink: "Copy link",
  call: "Call",
  sendMessage: "Send a message",
  camera: "Camera",
  takePhoto: "Take photo",
  movePicture: "Move and zoom the picture",
  zoom: "Zoom",
  choose: "Choose",
  locationOff: "Turn on device location?",
  locationOffHint: "The app needs it to find where you are.",
  turnOn: "Turn on",
  noThanks: "No thanks",
  signIn: "Sign in",
  signInWindow: "Continue in the window that has opened.",
  signInElsewhere: "Open this page in your browser to log in this way.",
  refreshing: "Refreshing",
  webPage: "Web page",
};

const arabic: typeof english = {
  ok: "حسنًا",
  cancel: "إلغاء",
  close: "إغلاق",
  confirm: "تأكيد",
  confirmPresence: "أكّد هويتك للمتابعة",
  copyLink: "نسخ الرابط",
  call: "اتصال",
  sendMessage: "إرسال رسالة",
  camera: "الكاميرا",
  takePhoto: "التقاط صورة",
  movePicture: "حرّك الصورة وكبّرها",
  zoom: "تكبير",
  choose: "اختيار",
  locationOff: "هل تريد تشغيل خدمة الموقع؟",
  locationOffHint: "يحتاج التطبيق إليها لمعرفة مكانك.",
  turnOn: "تشغيل",
  noThanks: "لا، شكرًا",
  signIn: "تسجيل الدخول",
  signInWindow: "تابع في النافذة التي فُتحت.",
  signInElsewhere: "افتح هذه الصفحة في متصفحك لتسجيل الدخول بهذه الطريقة.",
  refreshing: "جارٍ التحديث",
  webPage: "صفحة ويب",
};

/** Texts of the dialogs that a phone's system would draw. They stand here because the app's catalogs build on this folder. */
export const systemTexts = () => inLanguageOfPage({ english, arabic });
