import { _, MyAdsStatus } from "src/core";
import { createAdStatusChoices } from "src/myads/filters";
import { toChoices } from "../../filters/choices";

/** Promoted ads are found by their product here. */
export const createStatusChoices = () =>
  createAdStatusChoices(false).filter(({ value }) => value !== MyAdsStatus.FEATURED);

export const createAdProductChoices = () =>
  toChoices([
    ["", _("All")],
    ["elite", _("Elite")],
    ["featured", _("Featured")],
    ["btt", _("Bump Up")],
  ]);
