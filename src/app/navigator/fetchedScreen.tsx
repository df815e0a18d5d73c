import { useRoute } from "@react-navigation/native";
import { type ComponentType, createContext, type ReactNode, useContext, useEffect, useState } from "react";
import { ErrorTracker } from "src/core";
import { ScreenFailure } from "./ScreenFailure";
import type { LoadScreen } from "./screenEntry";
import { restartFor } from "./wantedScreen";

const arrived = new Map<LoadScreen, ComponentType>();

/** Brings a screen's code in, so that the screen opens at once. */
export async function fetchScreen(load: LoadScreen): Promise<ComponentType> {
  const { default: Screen } = await load();
  arrived.set(load, Screen);
  return Screen;
}

/** What is seen while the code is on its way. */
export const ScreenPlaceholder = createContext<ReactNode>(null);

function FetchedScreen({ load, ...props }: { load: LoadScreen }) {
  const placeholder = useContext(ScreenPlaceholder);
  const { name, params } = useRoute();
  const [Screen, setScreen] = useState(() => arrived.get(load));
  const [tries, setTries] = useState(1);
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (Screen || hasFailed) {
      return;
    }
    fetchScreen(load).then(
      (Arrived) => setScreen(() => Arrived),
      async (error) => {
        ErrorTracker.captureException(error);
        setFailed(!(await restartFor({ name, params }, tries > 1)));
      },
    );
  }, [load, Screen, hasFailed, tries, name, params]);

  const retry = () => {
    setTries(tries + 1);
    setFailed(false);
  };
  if (Screen) {
    return <Screen {...props} />;
  }
  return hasFailed ? <ScreenFailure onRetry={retry} /> : placeholder;
}

/**
 * A screen whose code comes with its first visit. React's own lazy components would hold a screen back for up to 300 ms, and
 * would never ask again for code that failed to come.
 */
export const createFetchedScreen =
  (load: LoadScreen): ComponentType =>
  (props) => <FetchedScreen {...props} load={load} />;
