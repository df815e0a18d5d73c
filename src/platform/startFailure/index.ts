import { openDialog } from "../browser/dialog.ts";
import { systemTexts } from "../browser/texts.ts";
import { turnPage } from "../layoutDirection/storedDirection.ts";

/** For a page whose script did not arrive, as when the network was lost: there is no app yet that could say so. */
export function offerNewStart(): void {
  turnPage();
  const { startFailed, startFailedHint, tryAgain } = systemTexts();
  openDialog({
    title: startFailed,
    message: startFailedHint,
    actions: [{ text: tryAgain, emphasis: "primary", onPress: () => location.reload() }],
  });
}
