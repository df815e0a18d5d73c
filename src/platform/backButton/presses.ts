type Listener = () => boolean;

interface Listeners {
  add(listener: Listener): () => void;
  /** Asks the newest first and stops at the one that consumes the press. */
  ask(): boolean;
}

function createListeners(): Listeners {
  let listeners: { ask: Listener }[] = [];
  return {
    add(ask) {
      const entry = { ask };
      listeners = [...listeners, entry];
      return () => {
        listeners = listeners.filter((other) => other !== entry);
      };
    },
    ask: () => listeners.toReversed().some(({ ask }) => ask()),
  };
}

/** Dialogs that the device itself draws take a press before the app does, the navigation container after it. */
export const ofDevice = createListeners();
export const ofApp = createListeners();
export const ofNavigation = createListeners();

export const press = (): boolean => ofDevice.ask() || ofApp.ask() || ofNavigation.ask();
