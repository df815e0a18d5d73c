import { _ } from "src/core";
import { AdUtils, CategoryUtils, type FullAd } from "src/domain";
import { displayValueOf } from "src/listing/hooks";

/** A car's mileage, else the category. */
export function useAdCardSubtitle(ad: FullAd): string | undefined {
  const category = AdUtils.getLeafCategory(ad);
  return category && CategoryUtils.isOfCarsType(category) && ad.extraFields.mileage
    ? _("{kmValue} km", { kmValue: displayValueOf(ad, "mileage") })
    : category?.name;
}
