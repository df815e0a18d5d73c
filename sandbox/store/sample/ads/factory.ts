import { DAY } from "../../../time.ts";
import type { Picture } from "../../records.ts";
import { slugOf } from "../../slug.ts";
import type { Ad, Location, Text, User } from "../../types.ts";
import type { PlantedCategory } from "../categories.ts";
import { FIELD_SETS } from "../fieldTemplates.ts";
import type { Random } from "../random.ts";
import { BECAUSE_OF_CALLS } from "./phrases.ts";
import { type Offered, writeAd } from "./writers.ts";

export interface Seller {
  user: User;
  agencyExternalID: string | null;
  agentExternalID: string | null;
}

interface AdWish {
  planted: PlantedCategory;
  place: Location;
  seller: Seller;
  /** "elite", "featured" or neither. */
  product?: "elite" | "featured" | null;
  /** Fields to set in place of what would be invented. */
  changes?: Partial<Ad>;
  photoCount?: number;
}

const FIRST_AD_ID = 4_100_000;
const FIRST_PICTURE_ID = 200_000;
const VIDEO = "https://www.youtube.com/watch?v=aqz-KE-bpKQ";
/** How many looks a subject has: few enough for its photos to be taken once and kept. */
const VARIANTS = 61;
const COLOUR_NAMES = new Map(
  FIELD_SETS.car
    .find(({ attribute }) => attribute === "color")
    ?.choices?.map(([value, name]) => [value, name]),
);
const HOMES = new Set(["homeForSale", "homeForRent"]);
const WITHOUT_PHOTOS = new Set(["job", "service"]);

/** Some private sellers want no calls, and a few no chats. */
function usualContactWays(id: number, { user, agencyExternalID }: Seller): Ad["contactInfo"]["roles"] {
  const isChoosy = agencyExternalID === null && !user.isVerified;
  if (user.phoneNumber === null || (isChoosy && id % 13 === 0)) {
    return ["allow_chat_communication"];
  }
  return isChoosy && id % 29 === 0
    ? ["show_phone_number"]
    : ["show_phone_number", "allow_chat_communication"];
}

/** Makes ads that look as if people had posted them during the last weeks. */
export class AdFactory {
  readonly #random: Random;
  readonly #origin: string;
  readonly #now: number;
  readonly #year: number;
  #made = 0;
  #pictures: Picture[] = [];

  /** @param now seconds since 1970 */
  constructor(random: Random, now: number, origin: string) {
    this.#random = random;
    this.#origin = origin;
    this.#now = now;
    this.#year = new Date(now * 1000).getUTCFullYear();
  }

  get pictures(): readonly Picture[] {
    return this.#pictures;
  }

  create({ planted, place, seller, product = null, changes = {}, photoCount }: AdWish): Ad {
    const random = this.#random;
    const { category, seed } = planted;
    const set = seed.fields ?? "goods";
    const offered = writeAd(set, { random, slug: category.slug, place, year: this.#year });
    const id = FIRST_AD_ID + this.#made;
    this.#made += 1;
    const createdAt = this.#now - random.whole(600, 55 * DAY);
    const boostedAt = product === null && random.chance(0.05) ? this.#now - random.whole(60, DAY) : null;
    const deliverable = this.#isDeliverable(planted, place, offered);
    return {
      id,
      externalID: String(id),
      userExternalID: seller.user.externalID,
      agencyExternalID: seller.agencyExternalID,
      agentExternalID: seller.agentExternalID,
      categoryID: category.id,
      locationID: place.id,
      title: offered.title,
      description: this.#describe(offered),
      slug: slugOf(offered.title.en),
      purpose: category.purpose,
      type: "general",
      state: "active",
      stateMessage: null,
      longMessage: null,
      extraFields: { ...offered.extraFields, ...(seller.user.isVerified ? { seller_verified: "yes" } : {}) },
      photos: this.#draw(id, offered, photoCount ?? this.#photoCount(set, offered)),
      videos: (HOMES.has(set) || set === "car") && random.chance(0.1) ? [VIDEO] : [],
      panoramas: HOMES.has(set) && random.chance(0.1) ? [`${this.#origin}/tours/${id}`] : [],
      documents:
        set === "car" && random.chance(0.15) ? [{ externalID: String(id), tag: "inspection_sheet" }] : [],
      contactInfo: {
        name: seller.user.name,
        mobile: seller.user.phoneNumber ?? "",
        roles: [
          ...usualContactWays(id, seller),
          ...(random.chance(0.5) ? (["show_whatsapp_phone_number"] as const) : []),
          ...(deliverable ? (["show_buy_with_delivery_on_search_page"] as const) : []),
        ],
      },
      deliveryInformation: deliverable
        ? {
            weight: random.whole(1, 18),
            height: null,
            width: null,
            length: null,
            pickupAddressID: null,
            deliveryType: "SERVICE_DELIVERY",
          }
        : null,
      activeProducts: product === null ? {} : { [`${product}_ad`]: this.#period() },
      createdAt,
      updatedAt: createdAt,
      timestamp: boostedAt ?? createdAt,
      productRefreshedAt: boostedAt,
      expiresAt: this.#now + random.whole(5, 60) * DAY,
      geography: this.#scatter(place),
      ...changes,
    };
  }

  #period() {
    const appliedAt = this.#now - this.#random.whole(0, 4) * DAY;
    return { appliedAt, expiresAt: appliedAt + this.#random.whole(6, 25) * DAY };
  }

  #isDeliverable({ category }: PlantedCategory, place: Location, { extraFields }: Offered): boolean {
    return (
      category.roles.includes("allows_delivery") &&
      place.roles.includes("allows_delivery") &&
      (extraFields.price_type === "price" || extraFields.price_type === "arranged") &&
      this.#random.chance(0.35)
    );
  }

  #photoCount(set: string, { pictures }: Offered): number {
    if (WITHOUT_PHOTOS.has(set)) {
      return this.#random.chance(0.5) ? 0 : 1;
    }
    return this.#random.chance(0.02) ? 0 : this.#random.whole(1, Math.max(3, pictures.length));
  }

  #draw(adID: number, { pictures, extraFields }: Offered, count: number): Ad["photos"] {
    const colour = COLOUR_NAMES.get(String(extraFields.color));
    const subjects = Array.from({ length: count }, (_, index) => pictures[index % pictures.length] ?? "");
    return subjects.map((subject, index) => {
      const id = FIRST_PICTURE_ID + this.#pictures.length;
      const side = subjects.slice(0, index).filter((earlier) => earlier === subject).length;
      const firstSide = this.#random.chance(0.3) && count === 1 ? 2 : 0;
      this.#pictures.push({
        id,
        kind: "photo",
        subject,
        colour,
        variant: adID % VARIANTS,
        side: firstSide + side,
      });
      return { id, externalID: this.#random.uuid() };
    });
  }

  #describe({ title, details, sentences }: Offered): Text {
    const chosen = this.#random
      .some(sentences, this.#random.whole(2, 4))
      .map(([en, ar]): Text => ({ en, ar }));
    const call = this.#random.chance(0.15) ? [BECAUSE_OF_CALLS] : [];
    const said = [...(details ? [details] : []), ...chosen, ...call];
    return {
      en: [`${title.en}.`, ...said.map(({ en }) => en)].join("\n"),
      ar: [`${title.ar}.`, ...said.map(({ ar }) => ar)].join("\n"),
    };
  }

  /** Somewhere within a few streets of the place. */
  #scatter({ geography }: Location): Ad["geography"] {
    const offset = () => (this.#random.next() - 0.5) * 0.006;
    return geography && { lat: round(geography.lat + offset()), lng: round(geography.lng + offset()) };
  }
}

const round = (degrees: number) => Math.round(degrees * 1e6) / 1e6;
