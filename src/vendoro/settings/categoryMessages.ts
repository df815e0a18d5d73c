import type { CategoryMessage } from "src/api/settings";
import { CategoryRefineAction, InfoMessageVariant, leftToRight, type Translator } from "src/core";
import { CategorySlug } from "src/domain";

export function createCategoryMessages(i18n: Translator): Record<string, CategoryMessage> {
  const whoMayAdvertise = i18n._(
    "We only accept car rental advertisements published by licensed car rental agencies.",
  );
  const whomToCall = i18n
    ._(
      "If you are a licensed car rental agency, call us on +961 1 555 010 to learn about listing in the Cars for Rent section.",
    )
    .replace(/\+[\d\s]+\d/, (phoneNumber) => leftToRight(phoneNumber));
  return {
    [CategorySlug.CARS_FOR_RENT]: {
      message: `${whoMayAdvertise}\n\n${whomToCall}`,
      refineAction: CategoryRefineAction.REFINE_AND_GO_TO_SELL,
      variant: InfoMessageVariant.DANGER,
    },
  };
}
