import { expect, jest, test } from "@jest/globals";
import { links } from "src/platform/links";
import { system } from "src/platform/system";

/** What "Copy" leaves for a field that takes texts alone: an iPhone's sheet offers each text and each link as one thing. */
let mockCopied = "";
jest.mock("react-native/Libraries/ActionSheetIOS/NativeActionSheetManager", () => ({
  __esModule: true,
  default: {
    showShareActionSheetWithOptions(
      { message, url }: { message?: string; url?: string },
      _onError: unknown,
      onEnd: (isDone: boolean, activity: string) => void,
    ) {
      mockCopied = message ?? url ?? "";
      onEnd(true, "com.apple.UIKit.activity.CopyToPasteboard");
    },
  },
}));
jest.mock("react-native/Libraries/Share/NativeShareModule", () => ({
  __esModule: true,
  default: {
    async share({ message }: { message?: string }) {
      mockCopied = message ?? "";
      return { action: "sharedAction" };
    },
  },
}));

test("a shared link that is copied is still there", async () => {
  const url = "https://www.market.example/ad/1";
  const { dismissedAction } = await links.share({ title: "Look at this", url });
  expect(dismissedAction).toBe(false);
  expect(mockCopied).toBe(system.isIOS ? url : `Look at this\n${url}`);
});
