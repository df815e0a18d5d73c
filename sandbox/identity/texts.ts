import type { Context } from "hono";
import { type Language, languageOf } from "../backend/language.ts";

const ENGLISH = {
  language: "en" as Language,
  signInWith: (provider: string) => `Sign in with ${provider}`,
  chooseAccount: "Choose an account to continue to Vendoro",
  anotherAccount: "Use another account",
  name: "Name",
  email: "E-mail",
  noName: "No name",
  noEmail: "No e-mail address",
  continue: "Continue",
  cancel: "Cancel",
  letItFail: "Let it fail",
  signInRequired: "Sign-in required",
  noPlayServices: "Play services missing",
  inProgress: "Already in progress",
  noToken: "No token",
  otherFailure: "Another failure",
  logIn: "Log in",
  logInToVendoro: "Log in to Vendoro",
  username: "E-mail or phone number",
  password: "Password",
  wrongPassword: "These do not belong to an account.",
  signInEnded: "Back to Vendoro",
  signInEndedHint: "You can close this page.",
  invalidLink: "This link is not valid",
  invalidLinkHint: "Go back to the app and try again.",
  sentCodes: "Sent codes",
  sentCodesHint: "E-mails, text messages and calls, the newest first",
  sms: "Text message",
  call: "Call",
};

export type Texts = typeof ENGLISH;

const ARABIC: Texts = {
  language: "ar",
  signInWith: (provider) => `تسجيل الدخول عبر ${provider}`,
  chooseAccount: "اختر حسابًا للمتابعة إلى Vendoro",
  anotherAccount: "استخدام حساب آخر",
  name: "الاسم",
  email: "البريد الإلكتروني",
  noName: "بلا اسم",
  noEmail: "بلا بريد إلكتروني",
  continue: "متابعة",
  cancel: "إلغاء",
  letItFail: "محاكاة خطأ",
  signInRequired: "تسجيل الدخول مطلوب",
  noPlayServices: "خدمات Play غير متوفرة",
  inProgress: "العملية جارية بالفعل",
  noToken: "لا يوجد رمز وصول",
  otherFailure: "خطأ آخر",
  logIn: "تسجيل الدخول",
  logInToVendoro: "تسجيل الدخول إلى Vendoro",
  username: "البريد الإلكتروني أو رقم الهاتف",
  password: "كلمة المرور",
  wrongPassword: "لا يوجد حساب بهذه البيانات.",
  signInEnded: "العودة إلى Vendoro",
  signInEndedHint: "يمكنك إغلاق هذه الصفحة.",
  invalidLink: "هذا الرابط غير صالح",
  invalidLinkHint: "عُد إلى التطبيق وحاول مرة أخرى.",
  sentCodes: "الرموز المرسلة",
  sentCodesHint: "الرسائل الإلكترونية والنصية والمكالمات، الأحدث أولًا",
  sms: "رسالة نصية",
  call: "مكالمة",
};

/** The language that the app asks for goes before the browser's. */
export function textsFor(context: Context): Texts {
  const language = context.req.query("ui_locales") ?? languageOf(context);
  return language === ARABIC.language ? ARABIC : ENGLISH;
}
