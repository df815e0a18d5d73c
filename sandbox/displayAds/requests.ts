import { isRecord } from "../isRecord.ts";

type AdRequest = Readonly<Record<string, unknown>>;
type Size = readonly [width: number, height: number];

const GOOGLE_UNIT = /^\/\d+\/[\w-]+_(android|ios)(\/[\w-]+)*$/;
const HUAWEI_UNITS: readonly unknown[] = [
  "vendorohome1",
  "vendorocars1",
  "vendoroprop1",
  "vendoroads01",
  "vendorotest1",
];
const LONGEST_CONTENT_URL = 512;
const TALL: Size = [320, 640];
const BANNER_SIZES: Readonly<Record<string, Size>> = {
  mediumRectangle: [300, 250],
  largeBanner: [320, 100],
  banner: [320, 50],
  "300_250": [300, 250],
};

/** A banner gets the first of its accepted sizes that is known here. */
export function chooseSize({ kind, sizes, width }: AdRequest): Size | undefined {
  if (kind !== "banner") {
    return TALL;
  }
  const fluid: Size | undefined = typeof width === "number" ? [Math.round(width), 250] : undefined;
  return (Array.isArray(sizes) ? sizes : [])
    .map((name) => (name === "fluid" ? fluid : BANNER_SIZES[name]))
    .find(Boolean);
}

function findHuaweiFault({ kind, unit, sizes, targeting }: AdRequest): string | undefined {
  if (kind !== "banner" || String(sizes) !== "300_250" || targeting !== undefined) {
    return "Only banners of 300_250 without targeting are served";
  }
  return HUAWEI_UNITS.includes(unit) ? undefined : "Unknown ad unit";
}

const isPlainValue = (value: unknown) => ["string", "boolean", "number"].includes(typeof value);

function findGoogleFault({ kind, unit, formats, targeting = {}, contentURL }: AdRequest): string | undefined {
  if (!GOOGLE_UNIT.test(String(unit))) {
    return "Malformed ad unit";
  }
  if (kind === "native" && !(Array.isArray(formats) && formats.length > 0)) {
    return "A native ad needs a format";
  }
  if (!isRecord(targeting) || !Object.values(targeting).every(isPlainValue)) {
    return "Targeting values are texts, booleans or numbers";
  }
  const address = String(contentURL);
  return contentURL === undefined || (URL.canParse(address) && address.length <= LONGEST_CONTENT_URL)
    ? undefined
    : "The content address must be absolute and at most 512 characters long";
}

/** Why the ad server refuses the request, if it does. */
export function findFault(request: AdRequest): string | undefined {
  if (!["banner", "native", "interstitial"].includes(String(request.kind))) {
    return "Unknown kind of ad";
  }
  if (request.service === "hms") {
    return findHuaweiFault(request);
  }
  return request.service === "gms" ? findGoogleFault(request) : "Unknown service";
}
