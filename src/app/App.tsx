import { layoutDirection } from "src/platform/layoutDirection";
import { editionSettings } from "src/vendoro/settings";
import { AppProvider } from "./AppProvider";
import { MainNavigator } from "./navigator/MainNavigator";
import { runSaga, Store } from "./store/store";

layoutDirection.allowRTL(true);

export default function App() {
  return (
    <AppProvider store={Store} runSaga={runSaga} settings={editionSettings}>
      <MainNavigator />
    </AppProvider>
  );
}
