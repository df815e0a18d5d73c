import { defaultSettings } from "src/api/settings/defaultSettings";
import { expect, it } from "vitest";
import { chooseBarButtons } from "./availability";

const { ctaButtonsConfig, agencyCTAButtonsConfig } = defaultSettings;

it.each([
  { offers: "chat phone sms", bar: "chat sms call" },
  { offers: "chat phone sms delivery", bar: "chat call buyWithDelivery" },
  { offers: "chat phone sms delivery", hasOrder: true, bar: "chat sms call" },
  { offers: "delivery", hasOrder: true, bar: "buyWithDelivery" },
  { offers: "whatsapp chat phone", isAgency: true, bar: "whatsapp chat call" },
  { offers: "whatsapp chat phone delivery", isAgency: true, bar: "whatsapp call buyWithDelivery" },
])("an ad that offers $offers gets the bar $bar", ({ offers, isAgency, hasOrder = false, bar }) => {
  const ways = {
    isChatAvailable: offers.includes("chat"),
    isPhoneAvailable: offers.includes("phone"),
    isSMSAvailable: offers.includes("sms"),
    isWhatsAppAvailable: offers.includes("whatsapp"),
    isDeliveryAvailable: offers.includes("delivery"),
  };
  const buttons = chooseBarButtons(isAgency ? agencyCTAButtonsConfig : ctaButtonsConfig, ways, hasOrder);
  expect(buttons.map(({ key }) => key).join(" ")).toBe(bar);
});
