/*
 * Draws the frame that the cricket cards share: the background, a header with titles and a live
 * badge, the caller's content, and the sponsor's line. The sponsor in the store steers three
 * things together: the height of the card, the line at its foot and the link that a press opens.
 * The colours, the frame and the height are exported, so that the scores and the empty block of a
 * lost match agree with the card.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { selectCricketWidgetBackgroundURL, selectCricketWidgetSponsor } from "src/api";
import { _, useReduxSnapshot, useSelector } from "src/core";
import { Image, LinearGradient, openLink } from "src/generic";
import { Text, Touchable } from "src/kit";
import { AssetImage, Dimensions, useAdjustedSize } from "src/theme";
import { EventName, PageSection, PageType, type TrackedEvent, useTrackEvent } from "src/tracking";
import type { CricketMatch } from "../types";

/**
 * Also colours the dot that marks the batting team in MatchScore.
 */
export const LIVE_RED = "rgba(255, 86, 54, 1)";
const SHADES = ["rgba(23, 40, 78, 1)", "rgba(8, 92, 93, 1)", "rgba(49, 0, 116, 1)"];

/** The cards are dark in both colour schemes. */
export const onCard = { color: "white", textAlign: "center" } as const;

const cardPressed: TrackedEvent = {
  event: EventName.CRICKET_WIDGET_CLICK,
  parameters: { page_type: PageType.HOME, page_section: PageSection.BODY },
};

/**
 * The sponsor's line needs room, so the base height rises from 150 to 192 and the count of text
 * lines from 4 to 5. Whoever changes that line must keep these numbers in step, as the card has a
 * fixed height and cuts off what overflows.
 */
export function useCricketWidgetHeight(): number {
  const sponsor = useReduxSnapshot(selectCricketWidgetSponsor);
  return useAdjustedSize(sponsor ? 192 : 150, { numberOfLines: sponsor ? 5 : 4 });
}

/**
 * Without a sponsor the falsy value itself is returned and React draws nothing. A sponsor without
 * a name leaves that part of the text empty, and one without a logo gets the text alone.
 */
function CricketWidgetSponsor() {
  const sponsor = useReduxSnapshot(selectCricketWidgetSponsor);
  return (
    sponsor && (
      <View style={styles.sponsor}>
        <Text category="c1" style={onCard}>
          {_("* sponsored by {companyName}", { companyName: sponsor.name ?? "" })}
        </Text>
        {sponsor.logoURL ? (
          <Image source={sponsor.logoURL} resizeMode="contain" style={styles.sponsorLogo} />
        ) : null}
      </View>
    )
  );
}

function Background() {
  // An empty address falls back to the bundled picture too, because of the || below. The gradient
  // tints only that bundled picture; a remote one is shown as it comes.
  const remote = useSelector(selectCricketWidgetBackgroundURL);
  return (
    <>
      <Image source={remote || AssetImage.CRICKET_BACKGROUND} style={styles.background} />
      {!remote && <LinearGradient colors={SHADES} style={[styles.background, styles.shade]} />}
    </>
  );
}

interface MatchItemContainerProps {
  match: CricketMatch;
  /**
   * Empty or missing, it is replaced by a tab, so that the line of text is not left without
   * content.
   */
  message?: string;
  isLive?: boolean;
  /**
   * Comes last in the style array, so it can override the frame and the height.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function MatchItemContainer({ match, message, isLive, style, children }: MatchItemContainerProps) {
  const height = useCricketWidgetHeight();
  const url = useReduxSnapshot(selectCricketWidgetSponsor)?.url;
  const track = useTrackEvent(cardPressed);
  // Without a sponsor's address a press does nothing and is not tracked. With one, the event goes
  // out before the link opens, and nothing waits for the opening.
  const openSponsor = () => {
    if (url) {
      track();
      void openLink(url);
    }
  };
  // An activeOpacity of 1 keeps the card from dimming under the finger, also when the press leads
  // nowhere. Background stands first, so that the header and the scores are painted over it.
  return (
    <Touchable activeOpacity={1} onPress={openSponsor} style={[cardFrame, { height }, style]}>
      <Background />
      <View style={styles.header}>
        <Image source={AssetImage.CRICKET_LOGO} resizeMode="contain" style={styles.logo} />
        <View style={styles.titles}>
          <Text category="s1" numberOfLines={1} style={onCard}>
            {[match.subtitle, match.venue?.city].filter(Boolean).join(" - ")}
          </Text>
          <Text category="p2" numberOfLines={2} style={onCard}>
            {message || "\t"}
          </Text>
        </View>
        <View style={[styles.badge, isLive && styles.live]}>
          {isLive && (
            <Text category="c2" style={onCard}>
              {_("LIVE")}
            </Text>
          )}
        </View>
      </View>
      {children}
      <CricketWidgetSponsor />
    </Touchable>
  );
}

/**
 * The overflow rule clips the absolutely placed background to the rounded corners. The component
 * above may use this constant before its declaration, because it reads it only while rendering,
 * when the module has been evaluated.
 */
export const cardFrame = {
  marginHorizontal: Dimensions.primarySpacing,
  borderRadius: Dimensions.primaryBorderRadius,
  overflow: "hidden",
} as const;

/**
 * The badge box is drawn for matches that are not live as well; its minWidth of 39 then keeps room
 * opposite the logo.
 */
const styles = StyleSheet.create({
  background: { position: "absolute", width: "100%", height: "100%" },
  shade: { opacity: 0.45 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.elementSpacing,
    padding: Dimensions.ternarySpacing,
  },
  logo: { width: 56, height: 60 },
  titles: { flex: 1 },
  badge: { minWidth: 39, paddingHorizontal: 6, paddingVertical: 2, borderRadius: Dimensions.primarySpacing },
  live: { backgroundColor: LIVE_RED },
  sponsor: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: Dimensions.elementSpacing,
    paddingHorizontal: Dimensions.secondarySpacing,
  },
  sponsorLogo: { width: 69, height: 52 },
});
