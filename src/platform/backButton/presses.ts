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
    ask: () => [...listeners].reverse().some(({ ask }) => ask()),
  };
}

/**
 * Dialogs that the device itself draws take a press before the app does, and the app's overlays before the screens that they
 * cover, whichever was there first. The navigation container comes last.
 */
export const ofDevice = createListeners();
export const ofOverlays = createListeners();
export const ofApp = createListeners();
export const ofNavigation = createListeners();

export const press = (): boolean => ofDevice.ask() || ofOverlays.ask() || ofApp.ask() || ofNavigation.ask();
