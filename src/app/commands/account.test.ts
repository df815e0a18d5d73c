import { submitProfile } from "src/account/profile/actions";
import { setBatchSettings } from "src/account/userSettings/actions";
import { selectUserSettings } from "src/account/userSettings/selectors";
import { createResource } from "src/api";
import { eventually, type TestApp } from "src/app/testing";
import { type Command, testCommands } from "src/app/testing/testCommands";
import { Resource, type RootState, VerificationCodeReason, VerificationCodeTargetType } from "src/core";
import type { SavedSearch, UserSettings } from "src/domain";
import { VerificationCodeActions } from "src/login/constants";
import { MainRoutes, navigate } from "src/navigation";
import { refineSearch } from "src/search/actions";
import { addSavedSearch, deleteSavedSearch } from "src/search/saved/actions";
import { selectSavedSearches } from "src/search/saved/selectors";
import { selectUserProfile } from "src/session";
import { expect } from "vitest";

const SETTINGS = [
  "chatSafetyTipsActive",
  "offersNotificationsActive",
  "recommendationsNotificationsActive",
  "showPhoneNumberInAds",
  "allowChatCommunicationInAds",
] as const;

const profileOf = ({ sandbox, person }: TestApp) => {
  const { externalID } = person("buyer");
  const { profiles } = sandbox.store;
  return {
    userExternalID: externalID,
    profile: () => profiles.get(externalID),
    update: (changes: NonNullable<Parameters<typeof profiles.update>[1]>) =>
      profiles.update(externalID, changes),
  };
};

async function readCode({ sandbox }: TestApp, to: string): Promise<string> {
  const answer = await fetch(`${sandbox.origin}/sandbox/codes?to=${encodeURIComponent(to)}`);
  const [{ code }] = (await answer.json()) as [{ code: string }];
  return code;
}

/** A way to reach the buyer, which changes once the code that was sent there is typed. */
const provenByCode = (
  field: "phoneNumber" | "email",
  targetType: VerificationCodeTargetType,
  { path, write, other }: { path: string; write: (attempt: number) => string; other: string },
): Command => ({
  as: "buyer",
  path,
  async open(app) {
    const { externalID } = app.person("buyer");
    const { users } = app.sandbox.store;
    return async (attempt) => {
      const target = write(attempt);
      const kept = target.toLowerCase();
      navigate(MainRoutes.EDIT_PROFILE);
      app.dispatch(submitProfile({ [field]: target }));
      const code = await eventually(() => readCode(app, kept));
      await eventually(() => expect(app.navigation.current().name).toBe(MainRoutes.CODE_VERIFICATION));
      const check = {
        type: VerificationCodeActions.CHECK_CODE,
        reason: VerificationCodeReason.EDIT_PROFILE,
        targetType,
        onValidate: () => {},
        target,
        code,
      };
      return {
        press: () => app.dispatch(check),
        held: () => users.get(externalID)?.[field],
        shown: () => app.select(selectUserProfile)?.[field],
        done: kept,
        changeElsewhere: () => users.update(externalID, { [field]: other }),
        changeBeside: () => users.update(externalID, { description: "Sells lamps" }),
      };
    };
  },
});

testCommands({
  setUserSettings: {
    as: "buyer",
    path: "/settings/",
    method: "PATCH",
    async open(app) {
      const { profile, update } = profileOf(app);
      const stored = await eventually(() => app.select(selectUserSettings) ?? expect.unreachable());
      return (attempt) => {
        const name = SETTINGS[attempt % SETTINGS.length] as (typeof SETTINGS)[number];
        const done = !profile()?.settings[name];
        return {
          press: () => app.dispatch(setBatchSettings({ [name]: done })),
          held: () => profile()?.settings[name],
          shown: () => app.select(selectUserSettings)?.[name],
          done,
          changeElsewhere: () => update({ settings: { ...(stored as UserSettings), [name]: done } }),
          changeBeside: () =>
            update({
              settings: { ...(profile()?.settings as UserSettings), pushNotificationLanguage: "ar" },
            }),
        };
      };
    },
  },
  submitBillingInformation: {
    as: "buyer",
    path: "/billingInfo/",
    method: "POST",
    async open(app) {
      const { userExternalID: externalID, profile, update } = profileOf(app);
      return (attempt) => {
        const done = `invoices-${attempt}@example.com`;
        const billingInformation = { customerType: "residential", email: done, city: "Tyre " } as const;
        return {
          press: () =>
            app.dispatch(createResource(Resource.BILLING_INFORMATION, { externalID, billingInformation })),
          held: () => profile()?.billing?.email,
          shown: () => app.select((state: RootState) => state.billingInformation.data?.email),
          done,
          changeElsewhere: () => update({ billing: { ...billingInformation, email: "else@example.com" } }),
          changeBeside: () => update({ billing: { ...billingInformation, email: "else@example.com" } }),
        };
      };
    },
  },
  addSavedSearch: {
    as: "buyer",
    path: "/searches/saved/",
    method: "POST",
    async open(app) {
      const { savedSearches } = app.sandbox.store;
      const { userExternalID } = profileOf(app);
      return (attempt) => {
        const text = `lamp ${attempt}`;
        const count = (searches: readonly { id: number; params: SavedSearch["params"] }[] | null) =>
          searches?.filter(
            ({ id, params }) => id > 0 && params.freeTextQuery === text && !params.extraFields?.price,
          ).length;
        app.dispatch(refineSearch({ freeTextQuery: text, page: 1 }));
        return {
          press: () => app.dispatch(addSavedSearch()),
          held: () => count(savedSearches.all()),
          shown: () => count(app.select(selectSavedSearches)),
          done: 1,
          changeElsewhere: () =>
            savedSearches.put({ id: 1, userExternalID, name: "Chairs", params: { freeTextQuery: "chair" } }),
          changeBeside: () =>
            savedSearches.put({
              id: 2,
              userExternalID,
              name: "Cheap lamps",
              params: { freeTextQuery: text, extraFields: { price: { max: 9 } } },
            }),
        };
      };
    },
  },
  removeSavedSearch: {
    as: "buyer",
    path: "/searches/saved/",
    method: "DELETE",
    prepare({ store }) {
      const userExternalID = store.users.find(({ name }) => name === "Karim Haddad")?.externalID ?? "";
      for (const id of [1, 2, 3, 4, 5, 6]) {
        store.savedSearches.put({ id, userExternalID, name: `Search ${id}`, params: { freeTextQuery: "x" } });
      }
    },
    async open(app) {
      const { savedSearches } = app.sandbox.store;
      await eventually(() => expect(app.select(selectSavedSearches)).toHaveLength(6));
      return (attempt) => {
        const isIt = ({ id }: { id: number }) => id === attempt + 1;
        return {
          press: () => app.dispatch(deleteSavedSearch(attempt + 1)),
          held: () => savedSearches.all().some(isIt),
          shown: () => app.select(selectSavedSearches)?.some(isIt),
          done: false,
          changeElsewhere: () => savedSearches.remove(attempt + 1),
          changeBeside: () => savedSearches.update(attempt + 1, { name: "Renamed" }),
        };
      };
    },
  },
  "the name": {
    as: "buyer",
    path: "/user-profile/attributes",
    async open(app) {
      const { users } = app.sandbox.store;
      const { externalID } = app.person("buyer");
      navigate(MainRoutes.EDIT_PROFILE);
      return (attempt) => ({
        press: () => app.dispatch(submitProfile({ name: `Nadia ${attempt}` })),
        held: () => users.get(externalID)?.name,
        shown: () => app.select(selectUserProfile)?.name,
        done: `Nadia ${attempt}`,
        changeElsewhere: () => users.update(externalID, { name: "Someone" }),
        changeBeside: () => users.update(externalID, { description: "Sells lamps" }),
      });
    },
  },
  "the phone number": provenByCode("phoneNumber", VerificationCodeTargetType.PHONE, {
    path: "/phone-number/verify-challenge",
    write: (attempt) => `+9617055512${attempt}`,
    other: "+96170555999",
  }),
  "the e-mail address": provenByCode("email", VerificationCodeTargetType.EMAIL, {
    path: "/email/verify-challenge",
    write: (attempt) => `Karim.${attempt}@Example.com`,
    other: "else@example.com",
  }),
});
