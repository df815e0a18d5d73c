import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { Provider, useStore } from "react-redux";
import { createStore } from "redux";
import { now } from "src/core";
import type { CricketMatch, CricketMatchesData } from "src/explore";
import { setCricketWidgetData } from "src/explore/cricket/actions";
import { CricketHomeWidget } from "src/explore/cricket/CricketHomeWidget";
import { cricketWidgetReducer } from "src/explore/cricket/reducer";
import { LastSearch } from "src/explore/property/LastPropertySearch";
import { Dimensions } from "src/theme";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const match = (key: string, a: string, b: string): CricketMatch => ({
  key,
  subtitle: sample("2nd T20", "المباراة الثانية"),
  message: sample(`${b} need 52 runs`, `يحتاج ${b} إلى 52 نقطة`),
  venue: { city: sample("Lahore", "لاهور") },
  teams: { a: { code: a, country_code: a }, b: { code: b, country_code: b } },
  innings_a: { score_str: "171/6 in 20.0" },
  innings_b: { score_str: "120/3 in 15.2" },
  live: { batting_team: "b" },
  start_at: now() / 1000 + 24 * 60 * 60,
});

function Scores(data: CricketMatchesData): ReactNode {
  const outer = useStore<object>();
  const [store] = useState(() => {
    const state = {
      ...outer.getState(),
      cricketWidget: cricketWidgetReducer(undefined, setCricketWidgetData(data)),
    };
    return createStore(() => state);
  });
  return (
    <Provider store={store}>
      <CricketHomeWidget />
    </Provider>
  );
}

/** The widgets are as wide as the screen, and bring their own margins. */
const Content = () => (
  <View style={{ marginHorizontal: -Dimensions.primarySpacing }}>
    <Scores live={[match("7", "PAK", "NZ"), match("3", "AUS", "IND")]} />
    <Scores upcoming={match("8", "ENG", "IRE")} />
    <Scores completed={match("2", "BAN", "NEP")} />
    <LastSearch searchParams={{ freeTextQuery: sample("Sea view", "إطلالة بحرية") }} />
  </View>
);

export default { title: "Home widgets", Content } satisfies ShowcasePage;
