const english = {
  ok: "OK",
  cancel: "Cancel",
  confirm: "Confirm",
  close: "Close",
  confirmPresence: "Confirm that it is you",
  share: "Share",
  copyLink: "Copy link",
  copied: "Link copied",
};

const arabic: typeof english = {
  ok: "حسنًا",
  cancel: "إلغاء",
  confirm: "تأكيد",
  close: "إغلاق",
  confirmPresence: "أكّد هويتك للمتابعة",
  share: "مشاركة",
  copyLink: "نسخ الرابط",
  copied: "تم نسخ الرابط",
};

/** Texts of the dialogs that a phone's system would draw. They stand here because the app's catalogs build on this folder. */
export function systemTexts(): typeof english {
  return document.documentElement.dir === "rtl" ? arabic : english;
}
