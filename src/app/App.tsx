import { useEffect } from "react";
import { registerLoaders, setLinkingRouter } from "src/navigation";
import { fetchDrawings } from "src/theme";
import { editionSettings } from "src/vendoro/settings";
import { AppProvider } from "./AppProvider";
import { createAppLinkingRouter } from "./linkingRouter";
import { MainNavigator } from "./navigator/MainNavigator";
import { fetchModals } from "./navigator/prefetchScreen";
import { routeLoaders } from "./routeLoaders";
import { runSaga, Store } from "./store/store";

registerLoaders(routeLoaders);
setLinkingRouter(createAppLinkingRouter(Store));

/** By then the first screen stands. */
const TIME_FOR_THE_REST = 5_000;

function fetchTheRest(): void {
  void fetchDrawings();
  void fetchModals();
}

export function App() {
  useEffect(() => {
    const timer = setTimeout(fetchTheRest, TIME_FOR_THE_REST);
    return () => clearTimeout(timer);
  }, []);
  return (
    <AppProvider store={Store} runSaga={runSaga} settings={editionSettings}>
      <MainNavigator />
    </AppProvider>
  );
}
