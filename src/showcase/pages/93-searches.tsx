import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Provider, useStore } from "react-redux";
import { createStore, type UnknownAction } from "redux";
import { setResource } from "src/api";
import { Resource } from "src/core";
import { Text } from "src/kit";
import { initialSearchState } from "src/search/engine";
import { PopularSearches, popularSearchesReducer } from "src/search/popular";
import { SaveSearchButton, savedSearchesReducer, setSavedSearches } from "src/search/saved";
import { Phone } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const createEntries = () =>
  [
    sample("iphone", "آيفون"),
    sample("sofa", "كنبة"),
    sample("solar panel", "لوح شمسي"),
    sample("bike", "دراجة"),
    sample("playstation", "بلايستيشن"),
    sample("stroller", "عربة أطفال"),
  ].map((value) => ({ value }));

function Blocks() {
  return (
    <View style={styles.blocks}>
      <PopularSearches />
      <SaveSearchButton />
    </View>
  );
}

const screens = { blocks: { component: Blocks } };

/** Its state stands still; what a press asks for is written out below. */
function Stage({ isSaved }: { isSaved: boolean }) {
  const outer = useStore<object>();
  const [asked, setAsked] = useState<UnknownAction>();
  const [store] = useState(() => {
    const saved = setSavedSearches(isSaved ? [{ id: 1, name: "", params: {} }] : []);
    const state = {
      ...outer.getState(),
      algolia: initialSearchState,
      remoteConfig: { data: { EnableSavedSearches: true } },
      popularSearches: popularSearchesReducer(
        undefined,
        setResource(Resource.POPULAR_SEARCHES, createEntries()),
      ),
      savedSearches: savedSearchesReducer(undefined, saved),
    };
    const dispatch = <Action extends UnknownAction>(action: Action) => {
      setAsked(action);
      return action;
    };
    return { ...createStore(() => state), dispatch };
  });
  return (
    <Provider store={store}>
      <Phone screens={screens} height={200} />
      <Text category="c1" appearance="hint">
        {JSON.stringify(asked)}
      </Text>
    </Provider>
  );
}

const Content = () => (
  <>
    <Section title="Popular searches and the floating save button">
      <Stage isSaved={false} />
    </Section>
    <Section title="When the search is saved">
      <Stage isSaved />
    </Section>
  </>
);

const styles = StyleSheet.create({ blocks: { flex: 1, paddingTop: 16 } });

export default { title: "Searches", Content } satisfies ShowcasePage;
