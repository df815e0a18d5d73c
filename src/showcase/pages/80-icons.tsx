/*
 * Lays out the icon names on one page as plain glyphs, logos and larger pictures, and counts how
 * many names the light pack has an entry for. Two hand-kept tables claim the names that need a
 * size of their own, and whatever they leave over falls into the glyph grid, so a name added to
 * Icons appears without an edit here. The lists are computed once when the module loads. Content
 * then maps over them and reads the theme for the logo colour.
 */
import { Icon, useTheme } from "src/kit";
import { type IconName, Icons, iconsPack } from "src/theme";
import { Section } from "../components/Section";
import { Specimen } from "../components/Specimen";
import type { ShowcasePage } from "../types";

/**
 * Being listed here does two things: the name is drawn at 140 by 40 with the primary colour as
 * both color and fill, and it drops out of the glyph grid.
 */
const LOGOS: readonly IconName[] = [
  Icons.LOGO,
  Icons.HOME_LOGO,
  Icons.FLAT_LOGO,
  Icons.SPLASH_LOGO,
  Icons.SMALL_LOGO,
  Icons.FLAT_SMALL_LOGO,
  Icons.ELITE_LOGO,
  Icons.ELITE_BANNER_LOGO,
];

/** Drawings that tell something on their own, with the room that screens give them. */
const PICTURES: readonly (readonly [width: number, height: number, ...names: IconName[]])[] = [
  [
    72,
    72,
    Icons.BADGE_GOOD_1,
    Icons.BADGE_GOOD_2,
    Icons.HAPPY_FACE,
    Icons.SAD_FACE,
    Icons.BADGE_BAD,
    Icons.BADGE_PENDING_INFO,
    Icons.BADGE_PENDING_SUCCESS,
    Icons.HANDSHAKE_SUCCESS,
    Icons.HANDSHAKE_INFO,
    Icons.SIGNAL_ERROR,
    Icons.SIGNAL_WARNING,
    Icons.SOFT_REJECT_BANNER,
    Icons.REFUND,
    Icons.LIGHT_BULB,
    Icons.BELL_1,
    Icons.BOOST_TO_TOP,
    Icons.FEATURE_AD_PACKAGE,
    Icons.ELITE_AD_PACKAGE,
    Icons.POST_MORE_ADS,
    Icons.POST_MORE_ADS_FEATURED,
    Icons.POST_MORE_ADS_BOOST,
    Icons.POST_MORE_ADS_ELITE,
    Icons.DISCOUNT,
    Icons.MONEY,
    Icons.COIN,
    Icons.CREDIT,
    Icons.WALLET,
    Icons.WALLET_BALANCE,
    Icons.CONVERSATION,
    Icons.BUSINESS_PAGE_2,
    Icons.DOCUMENT_2,
    Icons.CAR_ICON,
    Icons.VERIFY_ACCOUNT_PHONE,
    Icons.TELEPHONE,
    Icons.VERIFY,
    Icons.DELIVERY_PROMOTION_LINE1,
    Icons.DELIVERY_PROMOTION_LINE2,
    Icons.DELIVERY_PROMOTION_LINE3,
    Icons.AVATAR,
    Icons.AVATAR_BANNED,
  ],
  [
    160,
    130,
    Icons.NO_RESULTS,
    Icons.SEARCH_SAD,
    Icons.NO_SAVED_SEARCHES,
    Icons.NO_CONVERSATIONS,
    Icons.NOTIFICATIONS_BELL,
    Icons.EMPTY_ADDRESS_LIST,
    Icons.EMPTY_DELIVERY_ORDERS,
    Icons.BAG,
    Icons.INVOICE,
    Icons.REFUNDS_ILLUSTRATION,
  ],
  [
    340,
    180,
    Icons.NO_INTERNET_ILLUSTRATION,
    Icons.EMPTY_STATE_SEARCH,
    Icons.GIFT,
    Icons.MAP_PLACEHOLDER,
    Icons.PAA_ADD_IMAGES,
  ],
];

/**
 * The pattern skips the two sizes that lead each row, so from [72, 72, BADGE_GOOD_1, ...] just the
 * names reach the set.
 */
const shown = new Set<IconName>([...LOGOS, ...PICTURES.flatMap(([, , ...names]) => names)]);
const names = Object.values(Icons);
const glyphs = names.filter((name) => !shown.has(name));
/**
 * Missing names are counted for the heading but not removed from their grids. With 200 names and 3
 * missing, the heading reads "197 of 200 names have a drawing".
 */
const missing = names.filter((name) => !(name in iconsPack.light));

/**
 * Picture sections are keyed by width, so two rows of PICTURES may not share one. Cells are at
 * least 78 wide: a 72 picture gets Math.max(72, 78) = 78, a 160 one keeps 160.
 */
function Content() {
  const theme = useTheme();
  return (
    <>
      <Section title={`${names.length - missing.length} of ${names.length} names have a drawing`} inline>
        {glyphs.map((name) => (
          <Specimen key={name} name={name} width={80}>
            <Icon name={name} width={name === Icons.SAVE_SEARCH_BORDER ? 64 : 32} height={32} />
          </Specimen>
        ))}
      </Section>
      <Section title="Logos" inline>
        {LOGOS.map((name) => (
          <Specimen key={name} name={name} width={160}>
            <Icon
              name={name}
              width={140}
              height={40}
              color={theme["color-primary-default"]}
              fill={theme["color-primary-default"]}
            />
          </Specimen>
        ))}
      </Section>
      {PICTURES.map(([width, height, ...group]) => (
        <Section key={width} title={`Pictures, ${width} by ${height}`} inline>
          {group.map((name) => (
            <Specimen key={name} name={name} width={Math.max(width, 78)}>
              <Icon name={name} width={width} height={height} />
            </Specimen>
          ))}
        </Section>
      ))}
    </>
  );
}

export default { title: "Icons", Content } satisfies ShowcasePage;
