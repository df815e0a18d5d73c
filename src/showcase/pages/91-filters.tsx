import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Provider, useStore } from "react-redux";
import { applyMiddleware, combineReducers, createStore, type Reducer } from "redux";
import createSagaMiddleware from "redux-saga";
import { DraftFiltersType, watchLatest } from "src/core";
import type { CategoryFieldFilterType } from "src/domain";
import {
  createDraftFiltersReducer,
  createSetDraftFilterFromFieldSaga,
  createSetDraftFiltersFromParamsSaga,
  Filter,
  TextInputFilter,
  useDateRangeDisplayValue,
} from "src/filters/drafts";
import AutocompleteListScreen from "src/filters/screens/AutocompleteListScreen";
import CalendarFilterScreen from "src/filters/screens/CalendarFilterScreen";
import FacetedChoicesScreen from "src/filters/screens/FacetedChoicesScreen";
import { type Choice, FilterRow, TinyDivider } from "src/generic";
import { initialSearchState, type SearchState, searchReducer } from "src/search/engine";
import { Phone, type PhoneScreen } from "../components/Phone";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const makes = [
  ["audi", "Audi", "أودي", 64],
  ["bmw", "BMW", "بي إم دبليو", 212],
  ["chevrolet", "Chevrolet", "شيفروليه", 31],
  ["fiat", "Fiat", "فيات", 0],
  ["ford", "Ford", "فورد", 31],
  ["honda", "Honda", "هوندا", 118],
  ["hyundai", "Hyundai", "هيونداي", 96],
  ["kia", "Kia", "كيا", 140],
  ["mazda", "Mazda", "مازدا", 12],
  ["nissan", "Nissan", "نيسان", 187],
  ["toyota", "Toyota", "تويوتا", 1340],
] as const;

const createChoices = () =>
  makes.map(([value, english, arabic], index) => ({
    id: index,
    value,
    slug: value,
    label: sample(english, arabic),
    displayPriority: index,
  }));

const counted: SearchState = {
  ...initialSearchState,
  content: {
    facets: {
      "extraFields.make": makes.map(([value, , , count]) => ({ value, count })).filter(({ count }) => count),
    },
  },
};
const counting: SearchState = { ...initialSearchState, awaitsFacets: true };

const draftFilterKey = DraftFiltersType.PRO_TOOL_ADS;
const attribute = "publishedAt";

function useFilterStore(search: SearchState) {
  const outer = useStore<Record<string, unknown>>();
  const [store] = useState(() => {
    const sagas = createSagaMiddleware();
    const { reducer, actions } = createDraftFiltersReducer(draftFilterKey);
    const reducers: Record<string, Reducer> = {
      userPreferences: (state = null) => state,
      remoteConfig: (state = null) => state,
      algolia: searchReducer as Reducer,
      [draftFilterKey]: reducer as Reducer,
    };
    const state = { ...outer.getState(), algolia: search };
    const created = createStore(combineReducers(reducers), state, applyMiddleware(sagas));
    sagas.run(function* () {
      yield* watchLatest(actions.SET_FILTER_FOR_FIELD, createSetDraftFilterFromFieldSaga(draftFilterKey));
      yield* watchLatest(
        actions.SET_FILTERS_FROM_PARAMS,
        createSetDraftFiltersFromParamsSaga(draftFilterKey),
      );
    });
    return created;
  });
  return store;
}

function Rows() {
  const navigation = useNavigation();
  const [make, setMake] = useState<Choice>();
  const dates = useDateRangeDisplayValue(attribute, draftFilterKey);
  const field = { attribute: "make", name: sample("Brand", "الماركة"), choices: createChoices() };
  const onPress = (choice: Choice) => {
    setMake(choice);
    navigation.goBack();
  };
  const chooseMake = (options: object) =>
    navigation.navigate("facetedChoicesScreen", { title: field.name, field, onPress, ...options });
  const published = sample("Published Date", "تاريخ النشر");
  return (
    <View style={styles.rows}>
      <FilterRow
        title={field.name}
        text={make?.label}
        onPress={() => chooseMake({ showFacetsCount: true })}
      />
      <TinyDivider />
      <FilterRow
        title={sample("Brand of your car", "ماركة سيارتك")}
        text={make?.label}
        onPress={() => chooseMake({ showAllChoice: false })}
      />
      <TinyDivider />
      <FilterRow
        title={published}
        text={dates}
        onPress={() =>
          navigation.navigate("calendarFilterScreen", { title: published, draftFilterKey, attribute })
        }
      />
    </View>
  );
}

const createField = (name: string, filterType: CategoryFieldFilterType) => ({
  name,
  filterType,
  attribute: filterType,
  choices: createChoices().slice(0, 6),
});

const Controls = () => (
  <View>
    <TextInputFilter
      title={sample("Reference", "الرقم المرجعي")}
      placeholder={sample("Ad ID", "رقم الإعلان")}
      attribute="reference"
      draftFilterKey={draftFilterKey}
    />
    <Filter
      field={createField(sample("One brand", "ماركة واحدة"), "single_choice")}
      draftFilterKey={draftFilterKey}
    />
    <Filter
      field={createField(sample("Several brands", "عدة ماركات"), "multiple_choice")}
      draftFilterKey={draftFilterKey}
    />
    <Filter
      field={createField(sample("Brand at once", "ماركة مباشرة"), "single_choice_inline")}
      draftFilterKey={draftFilterKey}
    />
  </View>
);

const controls = {
  controls: { component: Controls },
  autocompleteListScreen: { component: AutocompleteListScreen },
};

const screens = {
  rows: { component: Rows },
  facetedChoicesScreen: { component: FacetedChoicesScreen },
  calendarFilterScreen: { component: CalendarFilterScreen },
};

interface StageProps {
  search: SearchState;
  shown?: Readonly<Record<string, PhoneScreen>>;
}

const Stage = ({ search, shown = screens }: StageProps) => (
  <Provider store={useFilterStore(search)}>
    <Phone screens={shown} height={640} />
  </Provider>
);

const Content = () => (
  <>
    <Section title="Choices with numbers of ads, and ranges of days">
      <Stage search={counted} />
    </Section>
    <Section title="While the ads are being counted">
      <Stage search={counting} />
    </Section>
    <Section title="Controls of a draft">
      <Stage search={counted} shown={controls} />
    </Section>
  </>
);

const styles = StyleSheet.create({ rows: { paddingHorizontal: 16 } });

export default { title: "Filters", Content } satisfies ShowcasePage;
