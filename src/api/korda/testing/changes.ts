/*
 * Scripts what signed-in people do to the marketplace and checks the effect through a further API
 * call or directly in the sandbox's store. Each entry holds a title, the person to sign in first,
 * and a function that runs the calls and their expectations. The entries share one API object and
 * one store and don't undo everything they do, so a later entry starts from what earlier ones left
 * behind. A rejected call or a missing record fails the entry at that point.
 */
import sharp from "sharp";
import type { Resource } from "src/core";
import {
  ImageUploadState,
  RequestDeliveryUtils,
  transformAgentDTO,
  transformCategory,
  transformCreditInfo,
  transformDraftAdToDTO,
} from "src/domain";
import { files } from "src/platform/files";
import { expect } from "vitest";
import { KordaAPI } from "../KordaAPI";
import { ARABIC } from "./loads";
import { adOf, agentOf, BUYER, found, idOf, load, OWNER, ofUser, SELLER, signIn, store } from "./people";

export const api = new KordaAPI();
/**
 * Reads a resource back in English through load, with no transformer, so expectations compare the
 * untransformed document.
 */
const stored = (key: Resource, params: object) => load("en", key, params);
/**
 * The picture is drawn once, when the module loads, so no image file has to be kept beside the
 * tests.
 */
const photo = await sharp({ create: { width: 800, height: 600, channels: 3, background: "teal" } })
  .jpeg()
  .toBuffer();

/**
 * Puts the picture at a fixed path in the app's file storage, sends it to the presigned address
 * and returns that address up to the question mark: "host/a.jpg?sig=1" becomes "host/a.jpg". A
 * missing address throws in found before anything is uploaded.
 */
async function upload(address: string | undefined, acl?: string): Promise<string> {
  await files.write("/documents/photo.jpg", new Blob([new Uint8Array(photo)], { type: "image/jpeg" }));
  await api.uploadPhoto("/documents/photo.jpg", found(address), acl);
  return found(address?.split("?")[0]);
}

/** Who does what, and what the next call shows of it. */
export const changes: [string, string, () => Promise<void>][] = [
  [
    "the service answers, and knows places",
    SELLER,
    async () => {
      expect(await api.healthCheck()).toBe(true);
      const names = [];
      // Asks for the same point twice and expects one name without Arabic letters and one with
      // them. The loop ends with the API set to "ar", which is why the language has to be reset
      // before the next entry.
      for (const language of ["en", "ar"]) {
        api.setLanguage(language);
        names.push(found(await api.closestLocationNode({ lng: 35.51, lat: 33.89 })).name);
      }
      expect(names).toEqual([expect.not.stringMatching(ARABIC), expect.stringMatching(ARABIC)]);
    },
  ],
  [
    "a saved search comes and goes",
    SELLER,
    async () => {
      const search = { name: "Red bicycles", params: { freeTextQuery: "red" } };
      const { id } = await api.addSavedSearch({ ...ofUser(SELLER), search });
      // The whole list is compared, so the seller must have no saved search beforehand. The second
      // check then expects it to be empty again.
      expect(await stored("savedSearches", ofUser(SELLER))).toEqual([{ id, ...search }]);
      await api.removeSavedSearch({ ...ofUser(SELLER), id });
      expect(await stored("savedSearches", ofUser(SELLER))).toEqual([]);
    },
  ],
  [
    "settings, favourites and notifications are remembered",
    SELLER,
    async () => {
      await api.setUserSettings({ ...ofUser(SELLER), settings: { chatSafetyTipsActive: false } });
      expect(await stored("userSettings", ofUser(SELLER))).toMatchObject({ chatSafetyTipsActive: false });

      const favorite = { adExternalID: adOf(SELLER).externalID };
      // The call only flips the state, so the ad must not be a favourite at the start: the first
      // toggle adds it and the second takes it away.
      await api.toggleFavorite({ ...ofUser(SELLER), ...favorite });
      expect(await stored("favorites", ofUser(SELLER))).toContainEqual(favorite);
      await api.toggleFavorite({ ...ofUser(SELLER), ...favorite });
      expect(await stored("favorites", ofUser(SELLER))).not.toContainEqual(favorite);

      // Needs at least two notifications, the second still unread, and relies on both fetches
      // returning them in the same order. Reading goes to the first and viewing to the second,
      // which shows that viewing alone leaves readAt null.
      const [first, second] = (await api.notifications(ofUser(SELLER))).results;
      await api.readNotification({ ...ofUser(SELLER), notificationID: found(first).id });
      await api.viewedNotifications({ ...ofUser(SELLER), notificationIDs: [found(second).id] });
      const { results } = await api.notifications(ofUser(SELLER));
      expect(results[0]).toMatchObject({ readAt: expect.any(Number) });
      expect(results[1]).toMatchObject({ readAt: null, viewedAt: expect.any(Number) });
    },
  ],
  [
    "a profile picture and billing details",
    SELLER,
    async () => {
      const imageExternalID = `${idOf(SELLER)}-portrait`;
      const { url } = await api.fetchPresignedUrl(`${imageExternalID}.jpg`, "temp");
      // What upload returns has lost its query string, so the profile is given the plain address
      // of the picture rather than the signed one.
      const imageURL = await upload(url);
      await api.editProfilePicture({ ...ofUser(SELLER), imageURL, imageExternalID });
      expect(await api.sellerProfile({ externalID: idOf(SELLER) })).toMatchObject({
        image: { id: expect.anything() },
      });
      await api.removeProfilePicture(ofUser(SELLER));
      // A missing profile, image or id all collapse to null here, so the check accepts whichever
      // way the removal shows.
      expect((await api.sellerProfile({ externalID: idOf(SELLER) }))?.image?.id ?? null).toBeNull();

      // Only these three fields are given, and toMatchObject compares only these, so the empty
      // strings that submitBillingInformation sends for the others don't matter.
      const billingInformation = {
        customerType: "residential",
        email: "a@example.com",
        city: "Tyre",
      } as const;
      await api.submitBillingInformation({ externalID: idOf(SELLER), billingInformation });
      expect(await stored("billingInformation", { externalID: idOf(SELLER) })).toMatchObject(
        billingInformation,
      );
    },
  ],
  [
    "documents for an identity check",
    BUYER,
    async () => {
      // Each picture gets its own random ID, so the two selfies stay distinct. The same ID names
      // the file when the presigned address is requested and identifies the picture in the
      // submission.
      const images = (["passport", "selfie", "selfie"] as const).map((imageType) => ({
        imageID: crypto.randomUUID(),
        imageType,
      }));
      for (const { imageID } of images) {
        await upload((await api.userVerificationImagePresignedURL(idOf(BUYER), imageID)).presignedURL, "");
      }
      // Comes after the uploads, so every picture named in the submission has already been sent.
      await api.submitUserVerification({ ...ofUser(BUYER), images });
      expect(await stored("userVerification", ofUser(BUYER))).toMatchObject({ status: "pending" });
    },
  ],
  [
    "reports, of which the second is refused",
    BUYER,
    async () => {
      const report = {
        reportAdTemplate: { issue: "fraud", description: "Asks for money first", userID: idOf(BUYER) },
        adID: adOf(SELLER).id,
      };
      // Repeating the identical report must be rejected as a conflict.
      await api.reportAd(report);
      await expect(api.reportAd(report)).rejects.toMatchObject({ name: "AppErrorConflict" });
      await api.reportUser({
        ...ofUser(SELLER),
        reportUserTemplate: { reason: "5", comment: "Asks for money first" },
      });
      // One accepted ad report plus one user report makes 2. The refused repeat must leave no
      // record, and the buyer must have had no complaints before.
      expect(store.complaints.filter(({ byExternalID }) => byExternalID === idOf(BUYER))).toHaveLength(2);
    },
  ],
  [
    "an address of one's own",
    BUYER,
    async () => {
      const address = { name: "Beach", address_line_one: "Corniche 1", location: "0-1" };
      const { id: addressID } = await api.submitAddress({ ...ofUser(BUYER), address });
      await api.changeAddress({ ...ofUser(BUYER), addressID, isDefault: true });
      // An empty object matches any address, but the array length still counts: the new address
      // comes first, followed by the three the buyer already had.
      expect(await stored("addressInformation", { externalID: idOf(BUYER) })).toMatchObject([
        { id: addressID, name: "Beach", isDefault: true },
        {},
        {},
        {},
      ]);
      const [, other] = await api.addresses({ externalID: idOf(BUYER) });
      // The default moves to another address first, so the one being deleted is no longer the
      // default. Of four addresses, three remain.
      await api.changeAddress({ ...ofUser(BUYER), addressID: found(other).id, isDefault: true });
      await api.changeAddress({ ...ofUser(BUYER), addressID, isDeleted: true });
      expect(await api.addresses({ externalID: idOf(BUYER) })).toHaveLength(3);
    },
  ],
  [
    "an order with delivery, accepted by the seller",
    BUYER,
    async () => {
      // Takes the seller's third active ad that offers delivery, so the data must hold at least
      // three of them; otherwise found throws.
      const ad = found(
        store.ads.filter(
          ({ userExternalID, deliveryInformation, state }) =>
            userExternalID === idOf(SELLER) && deliveryInformation !== null && state === "active",
        )[2],
      );
      // Uses whichever address is listed first for the buyer, so at least one must remain after
      // the address entry.
      const [address] = await api.addresses({ externalID: idOf(BUYER) });
      const requestDetails = RequestDeliveryUtils.transformToDTO({
        adExternalID: ad.externalID,
        addressID: found(address).id,
        name: "Karim",
        phone: "+96171112346",
        deliveryType: "SERVICE_DELIVERY",
      });
      const { id: orderID } = await api.requestDelivery({ adExternalID: ad.externalID, requestDetails });
      // Accepting is the seller's part, so the session changes hands here and goes back to the
      // buyer before the offers are read.
      await signIn(SELLER);
      await api.offerActions({ ...ofUser(SELLER), orderID, offerAction: { status: "accepted" } });
      await signIn(BUYER);
      // The array must match in length too, so exactly one active offer is expected for this ad,
      // and it must carry the ID returned by the request.
      expect(await api.getBuyerDeliveryOffers(idOf(BUYER), "active", ad.externalID)).toMatchObject([
        { id: orderID, status: "accepted" },
      ]);
    },
  ],
  [
    "an ad from its draft to its end",
    SELLER,
    async () => {
      const { url } = await api.fetchPresignedUrl("bench.jpg", "temp");
      // Built in the shape the app keeps a draft in; transformDraftAdToDTO turns it into what
      // submitAd takes. The category is looked up among the direct children of the top categories
      // only, so a slug nested deeper would not be found.
      const draft = {
        title: "Garden bench of olive wood",
        description: "Built by hand, seats three people.",
        category: transformCategory(
          found(
            (await api.categories())
              .flatMap(({ children }) => children)
              .find(({ slug }) => slug === "garden-outdoor"),
          ),
        ),
        location: found(await api.closestLocationNode({ lng: 35.51, lat: 33.89 })),
        extraFields: { price: "180", price_type: "arranged", new_used: "2" },
        contactInfo: { name: "Rana", mobile: "+96171112346", roles: [] },
        photos: {
          externalIDs: ["bench"],
          bench: { externalID: "bench", src: "", url: await upload(url), state: ImageUploadState.SUCCESS },
        },
      };
      const { external_id } = await api.submitAd(transformDraftAdToDTO(draft, {}));
      // The ID is turned into a string because the later calls look the ad up by a textual
      // externalID.
      const ad = { externalID: String(external_id) };
      // The price went in as the text "180" and must come back as the number 180.
      expect(await stored("ad", ad)).toMatchObject({ title: draft.title, price: 180 });
      // Must follow the check above, since closing changes the ad's state from then on.
      await api.closeAd({ ad, reason: "sold", soldType: "outside" });
      expect(await stored("ad", ad)).toMatchObject({ state: "sold" });
    },
  ],
  [
    "packages: ordered, used up, and an ad that waited for one",
    SELLER,
    async () => {
      const ad = adOf(SELLER);
      const [offer] = await api.packageOffers({ adExternalID: ad.externalID });
      // Orders one unit of the first offer for this ad. Only the form of the answer is checked: an
      // order ID made up of digits.
      const order = { packageOfferID: found(offer).packageOfferID, quantity: 1, adID: ad.id };
      expect(await api.addOrder({ productPackageOrders: [order] })).toEqual({
        orderExternalID: expect.stringMatching(/^\d+$/),
      });

      // Picks a purchase with units left whose first product is a featured ad. With usages 1 and
      // usageLimit 3 it qualifies; at 3 of 3 it would not.
      const [purchase] = (await api.orders(ofUser(SELLER))).filter(
        ({ usages, usageLimit, productPackageOffer }) =>
          usages < usageLimit && productPackageOffer.productPackage.productItems[0]?.type === "featured_ad",
      );
      await api.consumePackage({ adExternalID: ad.externalID, productPurchaseID: found(purchase).id });
      // Everything but the counter must stay as it was: a purchase at 1 usage has to reappear at
      // 2, with no other field changed.
      expect(await api.orders(ofUser(SELLER))).toContainEqual({
        ...purchase,
        usages: found(purchase).usages + 1,
      });

      // Activates the first inactive ad and then expects none to be left, so the seller must have
      // exactly one to begin with.
      await api.activateAd({ adExternalID: adOf(SELLER, "inactive").externalID });
      expect(
        store.ads.find(
          ({ userExternalID, state }) => userExternalID === idOf(SELLER) && state === "inactive",
        ),
      ).toBeUndefined();

      const antique = adOf(SELLER, "rejected");
      // Each accepted term becomes a key in the ad's extra fields with the value "1".
      await api.acceptAdTerms({ adExternalID: antique.externalID, terms: ["free-ad-commission"] });
      expect(store.ads.get(antique.externalID)?.extraFields).toMatchObject({ "free-ad-commission": "1" });
    },
  ],
  [
    "an agency's credits and agents",
    OWNER,
    async () => {
      // An agent has two IDs: externalID names the agent's record, userExternalID the person's
      // account. The calls below differ in which one they take.
      const { agencyExternalID, externalID: ownerID } = agentOf(OWNER);
      const member = agentOf("Rita Fares");
      // The ad must belong to the owner and carry no active product, so that the product bought
      // below is its first.
      const ad = found(
        store.ads.find(
          (one) => one.agentExternalID === ownerID && Object.keys(one.activeProducts).length === 0,
        ),
      );
      const [cost] = await api.adProductCreditCosts({ adExternalID: ad.externalID });
      // Read before the spending, as the check afterwards expects exactly this figure plus the
      // cost: 10 used and a cost of 3 must give 13.
      const { used } = transformCreditInfo(await api.creditInfo({ agencyExternalID }));
      await api.consumeAdProductCredit({
        adExternalID: ad.externalID,
        adProductCreditCostExternalIDs: [found(cost).externalID],
      });
      expect(transformCreditInfo(await api.creditInfo({ agencyExternalID })).used).toBe(
        used + found(cost).credits,
      );

      const agents = (await api.agencyAgents({ agencyExternalID })).map(transformAgentDTO);
      const agent = found(agents.find(({ externalID }) => externalID === member.externalID));
      // The credit passed is the unspent part, not the new total. With 10 in total and 4 used, 10
      // - 4 + 1 = 7 is sent, and 4 used plus 7 unspent gives the expected total of 11.
      await api.updateCredit({ agent, credit: agent.totalCredits - agent.usedCredits + 1 });
      // This query takes the member's userExternalID, whereas changeAgent and deleteAgent take the
      // agent's externalID.
      const assigned = await api.creditInfo({ agencyExternalID, agentExternalID: member.userExternalID });
      expect(transformCreditInfo(assigned).total).toBe(agent.totalCredits + 1);

      // Hands the owner's ad to the member, so that deleting the member afterwards has an ad to
      // pass on.
      await api.changeAgent({
        agencyExternalID,
        agentExternalID: member.externalID,
        adsExternalIDs: [ad.externalID],
      });
      expect(store.ads.get(ad.externalID)?.agentExternalID).toBe(member.externalID);
      // The member's ads go to the agent named in assignedAgentExternalID, so the ad returns to
      // the owner. Nothing after this point may rely on the member.
      await api.deleteAgent({
        agencyExternalID,
        agentExternalID: member.externalID,
        assignedAgentExternalID: ownerID,
      });
      expect(store.ads.get(ad.externalID)?.agentExternalID).toBe(ownerID);
      await api.inviteAgent({ agencyExternalID, name: "New", email: "new.agent@example.com" });
      expect(store.agents.find(({ email }) => email === "new.agent@example.com")).toBeDefined();
    },
  ],
];
