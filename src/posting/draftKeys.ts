import isEqual from "fast-deep-equal";
import { type DraftAd, mapDeliveryInfo, mapExtraFields } from "src/domain";

const RECORDS = ["extraFields", "contactInfo", "deliveryInformation"] as const;

const splitKey = (key: string) => {
  const [first = "", member] = key.split(".");
  return { member, record: RECORDS.find((name) => name === first) };
};

/** "title" names a member of the draft, "extraFields.price" a member of one of its records. */
export function withKey<Draft extends DraftAd | null>(
  draft: Draft,
  key: string,
  value: unknown,
): Draft | DraftAd {
  const { member, record } = splitKey(key);
  if (member === undefined) {
    return key === "extraFields" ? draft : { ...draft, [key]: value };
  }
  return record && !["", "null", "undefined"].includes(member)
    ? { ...draft, [record]: { ...draft?.[record], [member]: value } }
    : draft;
}

function valueAt(draft: DraftAd, key: string): unknown {
  const { member, record } = splitKey(key);
  return member === undefined
    ? draft[key as keyof DraftAd]
    : (draft[record ?? "extraFields"] as Record<string, unknown> | null | undefined)?.[member];
}

/** What a person can change in an ad, by its keys, in the form in which it is sent. */
export const describeAd = (ad: DraftAd): Readonly<Record<string, unknown>> =>
  Object.fromEntries<unknown>([
    ["photos", ad.photos?.externalIDs],
    ["title", ad.title],
    ["description", ad.description],
    ["location", ad.location?.externalID],
    ...Object.entries(mapExtraFields(ad.extraFields, {})).map(
      ([attribute, value]) => [`extraFields.${attribute}`, value] as const,
    ),
    ["deliveryInformation", mapDeliveryInfo(ad.deliveryInformation)],
    ...Object.entries(ad.contactInfo ?? {}).map(([name, value]) => [`contactInfo.${name}`, value] as const),
  ]);

type Description = ReturnType<typeof describeAd>;

const isSame = (one: Description, other: Description, key: string) =>
  isEqual(one[key] || null, other[key] || null);

/** The keys of what a person changed in an ad. */
export function findChanges(draft: DraftAd, original: DraftAd): string[] {
  const [mine, before] = [describeAd(draft), describeAd(original)];
  return Object.keys({ ...mine, ...before }).filter((key) => !isSame(mine, before, key));
}

/** Takes the person's changes of an ad over to the ad as it is now, and names those that were made to other ends there, too. */
export function moveChanges(draft: DraftAd, original: DraftAd, latest: DraftAd) {
  const [mine, before, theirs] = [describeAd(draft), describeAd(original), describeAd(latest)];
  const changed = findChanges(draft, original);
  return {
    draft: changed.reduce<DraftAd>((ad, key) => withKey(ad, key, valueAt(draft, key)), latest),
    disputed: changed.filter((key) => !isSame(theirs, before, key) && !isSame(theirs, mine, key)),
  };
}
