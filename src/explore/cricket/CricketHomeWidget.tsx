/*
 * Chooses one kind of cricket card from the store and draws it. The carousel passes each page only
 * a match key, and the page selects its own match, so the scores of a page come from the store and
 * not through the carousel. The upcoming and the completed match are handed down whole. All three
 * kinds are drawn inside MatchItemContainer, which brings the frame, the header and the sponsor,
 * and they differ in what they put in its middle.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { _, addTestID, countDaysUntil, formatTimestamp, useSelector } from "src/core";
import { LoopingCarousel } from "src/generic";
import { Layout, Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import type { CricketMatch } from "../types";
import { cardFrame, MatchItemContainer, onCard, useCricketWidgetHeight } from "./MatchItemContainer";
import { Country, MatchScore, teamsRow } from "./MatchScore";
import { selectCricketWidgetMatch, selectWidgetData } from "./selectors";

const AUTOPLAY_INTERVAL = 5000;

/**
 * Turns the snake_case innings into the prop names of MatchScore, so that the live and the
 * completed card can spread the result.
 */
const scoreOf = ({ teams, innings_a, innings_b }: CricketMatch) => ({
  teams,
  inningsA: innings_a,
  inningsB: innings_b,
});

function LiveMatchItem({ matchKey }: { matchKey: string }) {
  // The key comes from the carousel and the match from the store, so the match can already be gone
  // while its page is still mounted. The selector then gives null, and a bare block of the same
  // frame and height holds the place.
  const match = useSelector((state) => selectCricketWidgetMatch(state, matchKey));
  const height = useCricketWidgetHeight();
  return match ? (
    <MatchItemContainer isLive match={match} message={match.message}>
      <MatchScore {...scoreOf(match)} battingTeam={match.live?.batting_team} />
    </MatchItemContainer>
  ) : (
    <Layout level="2" style={[cardFrame, { height }]} />
  );
}

function LiveMatchesWidget({ matchKeys }: { matchKeys: readonly string[] }) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.spaced} {...addTestID("cricketWidget")}>
      <LoopingCarousel
        items={matchKeys}
        width={width}
        autoplayInterval={AUTOPLAY_INTERVAL}
        renderPage={(key) => <LiveMatchItem matchKey={key} />}
      />
    </View>
  );
}

export const CompletedMatchItem = ({ match }: { match: CricketMatch }) => (
  <MatchItemContainer match={match} message={match.message} style={styles.spaced}>
    <MatchScore {...scoreOf(match)} />
  </MatchItemContainer>
);

function computeDayText(start: number): string {
  // The count decides the wording: 0 gives "Today", 1 gives "Tomorrow", and 3 goes through the
  // plural rule and gives "3 days".
  const diffDays = countDaysUntil(start);
  if (diffDays === 0) {
    return _("Today");
  }
  return diffDays === 1
    ? _("Tomorrow")
    : _("{0, plural, one {# day} two {# days} other {# days} few {# days} many {# days}}", { 0: diffDays });
}

export function UpcomingMatchItem({ match }: { match: CricketMatch }) {
  // The container applies the caller's style after its own height, so this value wins: ten more
  // than the other cards have.
  const height = useCricketWidgetHeight() + 10;
  const backgroundColor = useTheme().yellow_05;
  // Multiplied by 1000 to get the milliseconds of JavaScript dates: 1700000000 becomes
  // 1700000000000. A missing start or 0 stays falsy, and both texts below are then empty.
  const start = match.start_at && match.start_at * 1000;
  return (
    <MatchItemContainer match={match} style={[styles.spaced, { height }]}>
      <View style={teamsRow}>
        <Country countryCode={match.teams?.a?.country_code} />
        <View>
          <Text category="c2" style={[styles.chip, { backgroundColor }]}>
            {_("Next match")}
          </Text>
          <Text category="s2" style={onCard}>
            {start ? computeDayText(start) : ""}
          </Text>
          <Text category="c1" style={onCard}>
            {start ? formatTimestamp(start, "hh:mm a") : ""}
          </Text>
        </View>
        <Country countryCode={match.teams?.b?.country_code} />
      </View>
    </MatchItemContainer>
  );
}

/** The live matches, else the next one, else the last. For a home page; this edition shows it nowhere. */
export function CricketHomeWidget() {
  const { matchKeys, upcomingMatch, completedMatch } = useSelector(selectWidgetData);
  if (matchKeys.length > 0) {
    return <LiveMatchesWidget matchKeys={matchKeys} />;
  }
  if (upcomingMatch) {
    return <UpcomingMatchItem match={upcomingMatch} />;
  }
  // With no completed match either, the value is null and nothing is drawn.
  return completedMatch && <CompletedMatchItem match={completedMatch} />;
}

const styles = StyleSheet.create({
  spaced: { marginBottom: Dimensions.primarySpacing },
  chip: {
    color: "black",
    paddingHorizontal: Dimensions.ternarySpacing,
    borderRadius: Dimensions.primarySpacing,
  },
});
