import { DAY_IN_MS } from "../../time.ts";
import type { Agency, Agent, Picture } from "../records.ts";
import type { User } from "../user.ts";
import type { People } from "./people.ts";
import type { Random } from "./random.ts";

type Line = [en: string, ar: string, kind: "homes" | "cars", aboutEn: string, aboutAr: string];

const AGENCIES: Line[] = [
  [
    "Cedar Gate Homes",
    "بوابة الأرز العقارية",
    "homes",
    "Flats and villas in Beirut and the mountains since 2004.",
    "شقق وفيلات في بيروت والجبل منذ 2004.",
  ],
  [
    "Byblos Bay Realty",
    "خليج جبيل العقارية",
    "homes",
    "Sea-view homes from Jounieh to Batroun.",
    "منازل بإطلالة بحرية من جونية إلى البترون.",
  ],
  [
    "Phoenix Square Properties",
    "ساحة الفينيق العقارية",
    "homes",
    "Offices, shops and homes in the capital.",
    "مكاتب ومحلات ومنازل في العاصمة.",
  ],
  [
    "Jasmine House",
    "بيت الياسمين",
    "homes",
    "Furnished flats for months or years.",
    "شقق مفروشة لأشهر أو سنوات.",
  ],
  [
    "Mount View Estates",
    "إطلالة الجبل العقارية",
    "homes",
    "Land and chalets from Faraya to Ehden.",
    "أراضٍ وشاليهات من فاريا إلى إهدن.",
  ],
  [
    "Harbour Street Real Estate",
    "شارع المرفأ العقارية",
    "homes",
    "We know every street of Tripoli and El Mina.",
    "نعرف كل شوارع طرابلس والميناء.",
  ],
  [
    "Saida Keys",
    "مفاتيح صيدا",
    "homes",
    "Homes in the south, from old stone to new towers.",
    "منازل في الجنوب، من الحجر القديم إلى الأبراج الجديدة.",
  ],
  [
    "Blue Door Brokers",
    "الباب الأزرق",
    "homes",
    "A small team with time for you.",
    "فريق صغير لديه وقت لكم.",
  ],
  [
    "Levant Motors",
    "ليفانت موتورز",
    "cars",
    "Checked used cars with a guarantee of one year.",
    "سيارات مستعملة مفحوصة مع كفالة سنة.",
  ],
  [
    "Autostrade Cars",
    "سيارات الأوتوستراد",
    "cars",
    "More than 80 cars on the Dora highway.",
    "أكثر من 80 سيارة على أوتوستراد الدورة.",
  ],
  ["Silver Wheel", "العجلة الفضية", "cars", "Family cars at fair prices.", "سيارات عائلية بأسعار منصفة."],
];

const ROLES: Agency["roles"][] = [
  ["syndicate_certification", "allow_agents_whatsapp_number"],
  ["syndicate_certification"],
  [],
  ["disable_ad_card_logo"],
];
const SIGNS = {
  homes: ["tree-evergreen", "sailboat", "buildings", "flower", "mountains", "anchor", "key", "door"],
  cars: ["jeep", "steering-wheel", "car-profile"],
};
const WITHOUT_LOGO = "Saida Keys";

export interface AgencySeed {
  agency: Agency;
  kind: "homes" | "cars";
  agents: Agent[];
  users: User[];
  logo: Picture;
}

interface Staff {
  owner?: User;
  agent?: User;
  hasCredits: boolean;
}

/** @param staff people who are always there, for the first agencies */
export function createAgencies(
  random: Random,
  people: People,
  now: number,
  categoryExternalIDs: Record<"homes" | "cars", string>,
  staff: readonly Staff[],
): AgencySeed[] {
  return AGENCIES.map(([en, ar, kind, aboutEn, aboutAr], index) => {
    const known = staff[index];
    const id = 501 + index;
    const hire = (realmRoles: string[], name = people.name()) =>
      people.create({
        name,
        realmRoles,
        email: `${name.toLowerCase().replaceAll(" ", ".")}@agency${id}.example.com`,
      });
    const owner = known?.owner ?? hire(["pro-owner-agent", "pro-admin-agent"]);
    const others = [
      ...(known?.agent ? [known.agent] : []),
      ...Array.from({ length: random.whole(2, 4) }, () => hire(["pro-agent"])),
    ];
    const users = [owner, ...others];
    const agency: Agency = {
      id,
      externalID: String(id),
      name: { en, ar },
      description: { en: aboutEn, ar: aboutAr },
      logoID: en === WITHOUT_LOGO ? null : 1000 + index,
      active: true,
      // The syndicate is that of real estate.
      roles: (ROLES[index % ROLES.length] ?? []).filter(
        (role) => kind === "homes" || role !== "syndicate_certification",
      ),
      shortNumber: index % 4 === 0 ? String(1240 + index) : null,
      createdAt: new Date(now - random.whole(900, 6000) * DAY_IN_MS).toISOString(),
      isVerified: index % 3 !== 2,
      type: kind === "homes" ? "real-estate" : "unknown",
      product: index % 4 === 3 ? "premium" : "featured",
      categoryExternalID: categoryExternalIDs[kind],
      credits: known?.hasCredits === false ? null : { total: 1200, expiresAt: now + 200 * DAY_IN_MS },
    };
    return {
      agency,
      kind,
      users,
      logo: {
        id: 1000 + index,
        kind: "sign",
        name: en,
        object: SIGNS[kind][index % SIGNS[kind].length] ?? "key",
      },
      agents: users.map(
        (user, position): Agent => ({
          externalID: String(id * 100 + position),
          userExternalID: user.externalID,
          agencyExternalID: agency.externalID,
          name: { en: user.name, ar: user.name },
          roles: [position === 0 ? "Owner" : "Agent_or_broker"],
          phoneNumber: user.phoneNumber,
          whatsappNumber: user.phoneNumber,
          email: user.email,
          assignedCredits: position === 0 || agency.credits === null ? 0 : 120,
        }),
      ),
    };
  });
}
