import { expect, test } from "@jest/globals";
import { act, fireEvent, screen, within } from "@testing-library/react-native";
import { find, goBackToTabs, patient, press, pressText, see, startAs } from "./person";

async function searchAndWrite(): Promise<void> {
  await press("adsSearchBar");
  const input = await find("freeTextInput");
  fireEvent.changeText(input, "iphone");
  fireEvent(input, "submitEditing", { nativeEvent: { text: "iphone" } });
  await find("searchSummary");
  await press("adTitle");
  await see("Description");
  await pressText("Chat");
  await press("continueToChatButton");
  fireEvent.changeText(await find("Type a message"), "Is it still for sale?");
  await press("send");
  await see("Is it still for sale?");
}

async function fillSellForm(): Promise<void> {
  await press("sellButton");
  await pressText(/^Mobiles/);
  await pressText("Mobile Phones");
  const title = within(await find("field-title")).UNSAFE_getByType(require("react-native").TextInput);
  fireEvent.changeText(title, "A phone in its box");
  await screen.findByDisplayValue("A phone in its box", {}, patient);
}

test("somebody searches, writes to a seller, opens each tab and fills the sell form", async () => {
  const errors = await startAs("rana.khoury@example.com");
  await searchAndWrite();
  act(goBackToTabs);
  await press("chats");
  await see("Is it still for sale?");
  await press("myAds");
  await see(/^Active from/);
  await press("account");
  await see("Rana Khoury");
  await fillSellForm();
  expect(errors()).toEqual([]);
});
