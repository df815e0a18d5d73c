import { openDialog } from "../browser/dialog.ts";
import { record } from "../browser/simulation.ts";
import { systemTexts } from "../browser/texts.ts";
import { writeToClipboard } from "./clipboard.ts";
import type { ShareContent, ShareResult } from "./types.ts";

function createPicture(address: string): HTMLElement {
  const picture = document.createElement("img");
  picture.src = address;
  picture.alt = "";
  return picture;
}

function shareByDialog({ title, url, imageURL }: ShareContent): Promise<ShareResult> {
  const texts = systemTexts();
  return new Promise((resolve, reject) => {
    const dismiss = () => resolve({ dismissedAction: true });
    openDialog({
      title,
      message: url,
      body: imageURL ? createPicture(imageURL) : undefined,
      shape: "sheet",
      actions: [
        {
          text: texts.copyLink,
          onPress: () => {
            writeToClipboard(url).then(() => resolve({ dismissedAction: false, app: "clipboard" }), reject);
          },
        },
        { text: texts.cancel, apart: true, onPress: dismiss },
      ],
      onDismiss: dismiss,
    });
  });
}

/** The browser's share sheet where it has one, else a small one that copies the link. */
export async function share(content: ShareContent): Promise<ShareResult> {
  record("share", content.url);
  const { title, url } = content;
  if (!navigator.share) {
    return shareByDialog(content);
  }
  try {
    await navigator.share({ title, url });
    return { dismissedAction: false };
  } catch (error) {
    if (error instanceof DOMException && error.name === "AbortError") {
      return { dismissedAction: true };
    }
    throw error;
  }
}
