/*
 * Adds the requests that concern a user's account to the listings client: profile, settings,
 * billing, identity check, favourites, searches and notifications. Methods build a path from the
 * user's ID and leave the sending to helpers inherited from the parent classes. Lists are fetched
 * with a schema for their records, and a few single answers pass through a shape check. Most
 * methods keep no state here, so a change shows only when the matching read is called again.
 */
import type { SellerProfileFormat } from "src/core";
import type {
  AdLimit,
  BillingInformation,
  NotificationRecord,
  Page,
  SavedSearch,
  UserDetails,
  UserSettings,
  UserVerification,
  VerificationImageDTO,
} from "src/domain";
import { string } from "valibot";
import { expectShape, isListOfRecords, isRecord } from "../http";
import * as records from "../records";
import type { PageRequest } from "./client";
import { ListingsClient } from "./listings";
import { path } from "./path";

interface OfUser {
  userExternalID: string;
}

export interface FavoriteRecord {
  adExternalID: string;
}

/** Profiles, settings, favourites, saved searches and notifications. */
export abstract class UsersClient extends ListingsClient {
  async sellerProfile({
    externalID,
  }: {
    externalID: string;
    format?: SellerProfileFormat;
  }): Promise<UserDetails | undefined> {
    // The profile is fetched by a search for one ID, and only the first hit is used. An empty list
    // therefore gives undefined rather than an error.
    const [user] = await expectShape(
      this.getJSON<UserDetails[]>(
        "/api/users/search/",
        { externalIDs: externalID },
        this.getRequestOptions(),
      ),
      isListOfRecords,
    );
    return user;
  }

  async buyerUsers({ externalIDs }: { externalIDs: readonly string[] }): Promise<UserDetails[] | undefined> {
    // With no IDs there is nothing to look up, so undefined is returned without a request.
    return externalIDs.length > 0 ? this.postJSON("/api/users/search/", { externalIDs }) : undefined;
  }

  async userAdLimits(query: OfUser & { categoryExternalIDs?: readonly string[] | null }): Promise<AdLimit[]> {
    return this.getList(
      path`api/user/${query.userExternalID}/limits/`,
      { category: query.categoryExternalIDs },
      this.getRequestOptions(),
      records.adLimit,
    );
  }

  async userRoles({ userExternalID }: OfUser): Promise<string[]> {
    return this.getList(
      path`/api/user/${userExternalID}/roles/`,
      undefined,
      this.getRequestOptions(),
      string(),
    );
  }

  async userSettings({ userExternalID }: OfUser): Promise<UserSettings> {
    return this.getJSON(path`/api/user/${userExternalID}/settings/`, undefined, this.getRequestOptions());
  }

  /**
   * Sends only the settings given, as a PATCH, so a caller can pass a single field.
   */
  async setUserSettings(change: OfUser & { settings: Partial<UserSettings> }): Promise<null> {
    return this.patchJSON(
      path`/api/user/${change.userExternalID}/settings/`,
      change.settings,
      this.getRequestOptions(),
    );
  }

  async editProfilePicture(picture: OfUser & { imageURL: string; imageExternalID: string }): Promise<null> {
    // The body spells its keys fileURL and imageExternalId, unlike the parameters, so the object
    // can't be passed on as it is.
    return this.postJSON(path`/api/user/${picture.userExternalID}/image`, {
      fileURL: picture.imageURL,
      imageExternalId: picture.imageExternalID,
    });
  }

  async removeProfilePicture({ userExternalID }: OfUser): Promise<null> {
    return this.delete(path`/api/user/${userExternalID}/image`);
  }

  async billingInformation({ externalID }: { externalID: string }): Promise<BillingInformation> {
    return this.getJSON(path`/api/user/billingInfo/${externalID}`, undefined, this.getRequestOptions());
  }

  /**
   * Sends the complete form in the service's snake_case names. A field left out goes as an empty
   * string, not as a missing key, so a caller who wants to keep earlier details should pass them
   * again.
   */
  async submitBillingInformation(submission: {
    externalID: string;
    billingInformation: Partial<BillingInformation>;
  }): Promise<BillingInformation> {
    const information = submission.billingInformation;
    return this.postJSON(
      path`/api/user/billingInfo/${submission.externalID}`,
      {
        email: information.email ?? "",
        phone_number: information.phoneNumber ?? "",
        customer_type: information.customerType ?? "",
        customer_name: information.customerName ?? "",
        business_name: information.businessName ?? "",
        vat_number: information.vatNumber ?? "",
        state: information.state ?? "",
        city: information.city ?? "",
        address_line_one: information.addressLineOne ?? "",
        address_line_two: information.addressLineTwo ?? "",
        commercial_number: information.commercialNumber ?? "",
      },
      this.getRequestOptions(),
    );
  }

  async reportUser(report: OfUser & { reportUserTemplate: unknown }): Promise<null> {
    return this.postJSON(
      path`api/user/${report.userExternalID}/complaint`,
      report.reportUserTemplate,
      this.getRequestOptions(),
    );
  }

  /**
   * Without a user ID the answer is null and no request is made, unlike favorites, which throws.
   */
  async userVerification({ userExternalID }: Partial<OfUser>): Promise<UserVerification | null> {
    return userExternalID
      ? this.getJSON(path`/api/user/${userExternalID}/verification`, undefined, this.getRequestOptions())
      : null;
  }

  /**
   * The user's ID is split off for the path, so the body holds only what remains, such as the
   * images.
   */
  async submitUserVerification({
    userExternalID,
    ...submission
  }: OfUser & { images: readonly VerificationImageDTO[] }): Promise<UserVerification> {
    return this.postJSON(path`api/user/${userExternalID}/verification`, submission, this.getRequestOptions());
  }

  /**
   * Asks for an address to which one picture can be uploaded. The content type is fixed, so the
   * file should be a JPEG, and callers must allow for an answer without presignedURL.
   */
  async userVerificationImagePresignedURL(
    userExternalID: string,
    fileName: string,
  ): Promise<{ presignedURL?: string }> {
    return this.postJSON(
      path`api/user/${userExternalID}/verification/presignedUrl`,
      { fileName, ContentType: "image/jpeg" },
      this.getRequestOptions(),
    );
  }

  async favorites({ userExternalID }: Partial<OfUser>): Promise<FavoriteRecord[]> {
    // Throws before any request, since an empty list would look like a user without favourites.
    if (!userExternalID) {
      throw new Error("Missing user externalID.");
    }
    return this.getList(
      path`api/user/${userExternalID}/favorites/`,
      undefined,
      this.getRequestOptions(),
      records.favorite,
    );
  }

  /**
   * Flips the current state and doesn't say which one results. Sending it twice restores the
   * start, so a blind retry can undo the change.
   */
  async toggleFavorite(favorite: OfUser & FavoriteRecord): Promise<null> {
    return this.postJSON(
      path`api/user/${favorite.userExternalID}/favorites/${favorite.adExternalID}/toggle/`,
      {},
      this.getRequestOptions(),
    );
  }

  async savedSearches({ userExternalID }: OfUser): Promise<SavedSearch[]> {
    return this.getList(
      path`/api/user/${userExternalID}/searches/saved/`,
      undefined,
      this.getRequestOptions(),
      records.savedSearch,
    );
  }

  /**
   * Flattens the search into one object: the name, the parameters, then the IDs taken from the
   * chosen category and location. A category with externalID "95" adds categoryExternalID "95"; a
   * location "0-1" adds locationExternalIDs ["0-1"], a list even for one place. Without them the
   * keys are left out altogether.
   */
  async addSavedSearch({
    userExternalID,
    search: { name, params },
  }: OfUser & { search: Pick<SavedSearch, "name" | "params"> }): Promise<SavedSearch> {
    const categoryExternalID = params.category?.externalID;
    const locationExternalID = params.location?.externalID;
    const search = {
      name,
      ...params,
      ...(categoryExternalID ? { categoryExternalID } : {}),
      ...(locationExternalID ? { locationExternalIDs: [locationExternalID] } : {}),
    };
    // The created search must be a record whose params is a record too, so callers can read its
    // parameters straight away.
    return expectShape(
      this.postJSON<SavedSearch>(
        path`/api/user/${userExternalID}/searches/saved/`,
        search,
        this.getRequestOptions(),
      ),
      (created) => isRecord(created) && isRecord(created.params),
    );
  }

  async removeSavedSearch({ userExternalID, id }: OfUser & { id: number | string }): Promise<null> {
    return this.delete(path`/api/user/${userExternalID}/searches/saved/${id}/`, this.getRequestOptions());
  }

  /**
   * The path asks for the first ten notifications; the request itself is handed to getPage along
   * with it, as it can also carry the paging details.
   */
  async notifications(request: OfUser & PageRequest): Promise<Page<NotificationRecord>> {
    return this.getPage(
      request,
      path`/api/user/${request.userExternalID}/notifications?page=1&page_size=10`,
      undefined,
      undefined,
      records.notification,
    );
  }

  /**
   * Takes a single notification, while viewedNotifications takes a list of them. The two marks are
   * separate: a viewed notification can still be unread.
   */
  async readNotification(notification: OfUser & { notificationID: number }): Promise<null> {
    return this.postJSON(
      path`/api/user/${notification.userExternalID}/notifications/read?lite=true`,
      { notificationID: notification.notificationID },
      this.getRequestOptions(),
    );
  }

  async viewedNotifications(viewed: OfUser & { notificationIDs: readonly number[] }): Promise<null> {
    return this.postJSON(
      path`/api/user/${viewed.userExternalID}/notifications/view?lite=true`,
      { notificationIDs: viewed.notificationIDs },
      this.getRequestOptions(),
    );
  }
}
