/*
 * Dispatches favourite and ad success events on a test store and checks the name and parameters
 * that the social network receives.
 */
import { expect, test } from "vitest";
import "src/platform/testing";
import { EventName, trackEventAction } from "..";
import { eventsOf, startTracking } from "../testing";

// Category 11 lies under vehicles and 21 under electronics, so both events meet both content
// types.
test.each([
  [EventName.AD_FAVORITE_TOGGLE, 11, "favorite_toggle", "vehicle"],
  [EventName.AD_FAVORITE_TOGGLE, 21, "fb_mobile_add_to_cart", "product"],
  [EventName.AD_SUCCESS, 11, "ad_success_motors", "vehicle"],
  [EventName.AD_SUCCESS, 21, "ad_success_others", "product"],
] as const)("%s in category %i is %s", (event, categoryID, name, type) => {
  const { store } = startTracking();
  store.dispatch(
    trackEventAction({ event, parameters: { categoryID, ad_id: "1", salary_max: 1500, value: "on" } }),
  );
  // The empty default turns a missing event into a failed name check, not a destructuring error.
  const [[sentName, sent] = []] = eventsOf("socialEvents");
  expect(sentName).toBe(name);
  expect(sent).toMatchObject({
    fb_content_type: type,
    fb_content_ids: "1",
    fb_currency: "USD",
    ValueToSum: 1500,
    value: "on",
  });
  expect(sent).not.toHaveProperty("salary_max");
  expect(sent).not.toHaveProperty("ad_id");
});
