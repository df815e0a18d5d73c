/*
 * Lays out two teams on either side of a "VS", each with its flag, its code and, where known, its
 * score. The second team is mirrored, so that both flags stand at the outer edges and the scores
 * face the middle. Country and teamsRow also serve the card of the upcoming match, which gives
 * both cards the same row.
 */
import { StyleSheet, View } from "react-native";
import { Icon, Layout, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import type { CricketMatch, CricketSide } from "../types";
import { LIVE_RED, onCard } from "./MatchItemContainer";

const FLAG = { width: 33, height: 22 };
const VERSUS = "VS";

/** The plain block stands behind the flag, for the teams of which the icon pack has no drawing. */
export function Country({ countryCode }: { countryCode?: string }) {
  // The code must equal an icon's name exactly, capitals included. An unknown or missing code
  // gives undefined, and then no icon is drawn over the block.
  const flag = Object.values(Icons).find((name) => name === countryCode);
  return (
    <View style={styles.country}>
      <Layout level="2" style={FLAG}>
        {flag && <Icon name={flag} {...FLAG} />}
      </Layout>
      <Text category="c2" numberOfLines={2} style={onCard}>
        {countryCode}
      </Text>
    </View>
  );
}

/** "120/3 in 15.2" is the score, then the overs. */
function Score({ text }: { text: string }) {
  // "120/3 in 15.2" is cut at "in" into "120/3 " and " 15.2"; after trimming, the card shows
  // "120/3" with "(15.2)" under it.
  const [score = "", overs = ""] = text.split("in");
  return (
    <View>
      <Text category="s1" style={onCard}>
        {score.trim()}
      </Text>
      <Text category="c1" style={onCard}>{`(${overs.trim()})`}</Text>
    </View>
  );
}

interface MatchScoreProps {
  teams: CricketMatch["teams"];
  inningsA: CricketMatch["innings_a"];
  inningsB: CricketMatch["innings_b"];
  /**
   * When null or absent it equals neither side, and no team gets the dot.
   */
  battingTeam?: CricketSide | null;
}

export function MatchScore({ teams, inningsA, inningsB, battingTeam }: MatchScoreProps) {
  // The side is both the key into teams and the choice of layout. For "b" the row is reversed, so
  // flag, score and dot run inwards from the right edge. A missing or empty score leaves out the
  // Score element.
  const renderTeam = (side: CricketSide, score: string | undefined) => (
    <View style={[styles.team, side === "b" && styles.mirrored]}>
      <Country countryCode={teams?.[side]?.code} />
      {score ? <Score text={score} /> : null}
      {side === battingTeam && <View style={styles.batting} />}
    </View>
  );
  return (
    <View style={teamsRow}>
      {renderTeam("a", inningsA?.score_str)}
      <Text category="c2" style={[onCard, styles.versus]}>
        {VERSUS}
      </Text>
      {renderTeam("b", inningsB?.score_str)}
    </View>
  );
}

/**
 * The flex of 1 lets the row fill the height that the header and the sponsor's line leave in the
 * card.
 */
export const teamsRow = {
  flex: 1,
  flexDirection: "row",
  alignItems: "center",
  justifyContent: "space-between",
  paddingHorizontal: Dimensions.primarySpacing,
} as const;

const styles = StyleSheet.create({
  country: { alignItems: "center", gap: 2, maxWidth: 64 },
  team: { flex: 1, flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  mirrored: { flexDirection: "row-reverse" },
  batting: { width: 8, height: 8, borderRadius: 4, backgroundColor: LIVE_RED },
  versus: {
    padding: 6,
    borderRadius: Dimensions.primarySpacing,
    backgroundColor: "rgba(231, 234, 235, 0.29)",
  },
});
