import {
  computeLastLocationsSearchesKey,
  computeLastSearchKey,
  computeLocalHiddenAdsKey,
  now,
  Resource,
  Storage,
  StorageKeys,
} from "src/core";
import { createQueue } from "src/platform/queue";
import { ResourceAPI } from "../http";

interface OfUser {
  /** Absent while nobody is signed in. */
  userExternalID?: string | null;
}

/** When the app was first used and how the review prompt was answered; times in milliseconds. */
interface InAppReviewRecord {
  firstTouchedTimestamp: number;
  lastShownTimestamp: number | null;
  selectedOptionValue: null;
  reason: null;
  submittedOptionValue: number | null;
}

/** Serves the resources that are kept on the device. */
export class LocalStorageAPI extends ResourceAPI {
  /** Two ads hidden at once would otherwise both start from the same list. */
  private readonly inOrder = createQueue();

  async resource(key: string, params?: unknown): Promise<unknown> {
    switch (key) {
      case Resource.LAST_SEARCH_FILTERS:
        return this.lastSearchFilters();
      case Resource.RECENT_LOCATIONS:
        return this.recentLocations();
      case Resource.IN_APP_REVIEW:
        return this.inAppReview();
      case Resource.LOCAL_SAVED_ACCOUNTS:
        return this.localSavedAccounts();
      case Resource.LOCAL_HIDDEN_ADS:
        return this.localHiddenAds(params ?? {});
      case Resource.USER_PREFERENCES:
        return this.userPreferences();
      default:
        return null;
    }
  }

  async createResource(key: string, data?: unknown): Promise<unknown> {
    return key === Resource.LOCAL_HIDDEN_ADS
      ? this.storeLocalHiddenAds(data as OfUser & { adExternalID: string })
      : null;
  }

  lastSearchFilters(): Promise<unknown> {
    return Storage.getData(computeLastSearchKey(this.options.language));
  }

  recentLocations(): Promise<unknown> {
    return Storage.getData(computeLastLocationsSearchesKey(this.options.language));
  }

  async inAppReview(): Promise<InAppReviewRecord> {
    const stored = await Storage.getData<Partial<InAppReviewRecord>>(StorageKeys.IN_APP_REVIEW);
    const firstTouchedTimestamp = stored?.firstTouchedTimestamp ?? now();
    if (!stored?.firstTouchedTimestamp) {
      // The days since then are counted from start to start.
      await Storage.storeData(StorageKeys.IN_APP_REVIEW, { ...stored, firstTouchedTimestamp });
    }
    return {
      firstTouchedTimestamp,
      lastShownTimestamp: stored?.lastShownTimestamp ?? null,
      selectedOptionValue: null,
      reason: null,
      submittedOptionValue: stored?.submittedOptionValue ?? null,
    };
  }

  localSavedAccounts(): Promise<unknown> {
    return Storage.getData(StorageKeys.LOCAL_SAVED_ACCOUNTS);
  }

  localHiddenAds({ userExternalID }: OfUser): Promise<string[] | null> {
    return Storage.getData(computeLocalHiddenAdsKey(userExternalID));
  }

  userPreferences(): Promise<unknown> {
    return Storage.getData(StorageKeys.USER_PREFERENCES);
  }

  storeLocalHiddenAds({
    userExternalID,
    adExternalID,
  }: OfUser & { adExternalID: string }): Promise<string[]> {
    return this.inOrder(async () => {
      const stored = (await this.localHiddenAds({ userExternalID })) ?? [];
      const all = [...new Set([...stored, adExternalID])];
      void Storage.storeData(computeLocalHiddenAdsKey(userExternalID), all);
      return all;
    });
  }
}
