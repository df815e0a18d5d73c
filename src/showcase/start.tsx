import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import { combineReducers, createStore } from "redux";
import { ensureRTL, i18n, loadCatalog, Resource } from "src/core";
import { SafeAreaProvider } from "src/platform/safeArea";
import {
  iconsPack,
  loadFonts,
  setFontSizeModifier,
  ThemeKitProvider,
  userPreferencesReducer,
} from "src/theme";
import { AssetImagesPack, darkTheme, lightTheme } from "src/vendoro/branding";
import { Showcase } from "./Showcase";
import type { ShowcaseSettings } from "./settings";

const themes = { light: lightTheme, dark: darkTheme };

export async function startShowcase({ language, size }: ShowcaseSettings): Promise<void> {
  if (ensureRTL(language)) {
    location.reload();
    return;
  }
  i18n.language = language;
  await Promise.all([loadCatalog(language), loadFonts()]);
  i18n.load();
  const store = createStore(combineReducers({ [Resource.USER_PREFERENCES]: userPreferencesReducer }));
  store.dispatch(setFontSizeModifier(Number(size)));
  const root = document.getElementById("root");
  if (root) {
    createRoot(root).render(
      <Provider store={store}>
        <ThemeKitProvider theme={themes} icons={iconsPack} images={AssetImagesPack}>
          <SafeAreaProvider>
            <Showcase />
          </SafeAreaProvider>
        </ThemeKitProvider>
      </Provider>,
    );
  }
}
