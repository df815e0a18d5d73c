import { ErrorTracker } from "src/core";
import { alerts } from "src/platform/alerts";
import { links } from "src/platform/links";

const CLICK_TO_CHAT = "https://wa.me/";

/** Opens a chat with the number. A failure is shown when there are both texts for it. */
export async function openWhatsapp(
  phoneNumber: string,
  message?: string,
  errorTitle?: string,
  errorText?: string,
): Promise<void> {
  const text = message ? `?text=${encodeURIComponent(message)}` : "";
  try {
    await links.open(CLICK_TO_CHAT + phoneNumber.replace("+", "") + text);
  } catch (error) {
    ErrorTracker.captureException(error);
    if (errorTitle && errorText) {
      alerts.alert(errorTitle, errorText);
    }
  }
}
