import { layoutDirection } from "src/platform/layoutDirection";
import { editionSettings } from "src/vendoro/settings";
import { AppProvider } from "./AppProvider";
import { MainNavigator } from "./navigator/MainNavigator";
import { Store } from "./store/store";

layoutDirection.allowRTL(true);

export default function App() {
  return (
    <AppProvider store={Store} settings={editionSettings}>
      <MainNavigator />
    </AppProvider>
  );
}
