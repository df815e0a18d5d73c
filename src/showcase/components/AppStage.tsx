import {
  createNavigationContainerRef,
  NavigationContainer,
  NavigationIndependentTree,
} from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { type ComponentType, lazy, type ReactElement, Suspense, useEffect, useState } from "react";
import { View, type ViewStyle } from "react-native";
import { Provider, useStore } from "react-redux";
import { combineReducers, createStore, type Reducer } from "redux";
import { computeIndexName, i18n, Resource, SEARCH_INSTANCE } from "src/core";
import { Toast } from "src/generic";
import { bottomScreenModalOptions } from "src/generic/modals/constants";
import { Layout } from "src/kit";
import { ModalRoutes, useNavigationTheme } from "src/navigation";
import { backButton } from "src/platform/backButton";
import {
  initialSearchState,
  KnownSearchBackendName,
  SearchStateConstants,
  searchReducer,
} from "src/search/engine";
import { sessionReducer } from "src/session";
import { userPreferencesReducer } from "src/theme";

const CountryPickerModal = lazy(() => import("src/modals/screens/CountryPickerModal"));
const Stack = createNativeStackNavigator();
const [BENEATH, STAGE] = ["beneath", "stage"] as const;

const searchState = {
  ...initialSearchState,
  indexName: computeIndexName(i18n.language).ads,
  activeBackendName: KnownSearchBackendName.ELASTIC,
  backendOptions: {
    elastic: {
      url: SEARCH_INSTANCE.elasticSearchURL,
      credentials: SEARCH_INSTANCE.elasticSearchCredentials,
    },
  },
};

/** The app's store, as far as components read it. */
function useAppStore() {
  const outer = useStore<Record<string, unknown>>();
  const [store] = useState(() =>
    createStore(
      combineReducers({
        [Resource.USER_PREFERENCES]: userPreferencesReducer as Reducer,
        [SearchStateConstants.REDUCER_NAME]: searchReducer as Reducer,
        session: sessionReducer as Reducer,
      }),
      { ...outer.getState(), [SearchStateConstants.REDUCER_NAME]: searchState },
    ),
  );
  return store;
}

const Beneath = () => <Layout style={{ flex: 1 }} level="3" />;
const layout = ({ children }: { children: ReactElement }) => <Suspense fallback={null}>{children}</Suspense>;
const initialState = { index: 1, routes: [{ name: BENEATH }, { name: STAGE }] };

interface AppStageProps {
  screen: ComponentType;
  /** Lets the screen beneath show through. */
  isModal?: boolean;
  /** The screen has been left. */
  onClose: () => void;
}

/** Shows a screen on the whole page, with the store and the navigation that it has in the app. */
export function AppStage({ screen, isModal, onClose }: AppStageProps) {
  const store = useAppStore();
  const [navigation] = useState(createNavigationContainerRef);
  useEffect(
    () =>
      backButton.onUnhandledPress(() => {
        navigation.goBack();
        return true;
      }),
    [navigation],
  );
  return (
    <View style={wholePage}>
      <Provider store={store}>
        <NavigationIndependentTree>
          <NavigationContainer
            ref={navigation}
            theme={useNavigationTheme()}
            documentTitle={{ enabled: false }}
            initialState={initialState}
            onStateChange={(state) => state?.index === 0 && onClose()}
          >
            <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={layout}>
              <Stack.Screen name={BENEATH} component={Beneath} />
              <Stack.Screen
                name={STAGE}
                component={screen}
                options={isModal ? bottomScreenModalOptions : undefined}
              />
              <Stack.Screen
                name={ModalRoutes.COUNTRY_PICKER}
                component={CountryPickerModal}
                options={bottomScreenModalOptions}
              />
            </Stack.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
        <Toast />
      </Provider>
    </View>
  );
}

// Only browsers know "fixed".
const wholePage = { position: "fixed", inset: 0, zIndex: 1 } as unknown as ViewStyle;
