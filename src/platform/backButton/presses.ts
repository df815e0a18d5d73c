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

const interceptors = createListeners();
const listeners = createListeners();
const lastListeners = createListeners();

/** For the dialogs that the device itself draws: they take a press before the app does. */
export const interceptBackPress = interceptors.add;
export const addListener = listeners.add;
export const addLastListener = lastListeners.add;

/** A modal of the component library closes on the Escape key, keeps that event to itself, and knows no other way. */
function closeOpenModal(): boolean {
  let taken = true;
  const notTaken = () => {
    taken = false;
  };
  window.addEventListener("keyup", notTaken);
  document.dispatchEvent(new KeyboardEvent("keyup", { key: "Escape", bubbles: true }));
  window.removeEventListener("keyup", notTaken);
  return taken;
}

export const askApp = (): boolean => listeners.ask() || lastListeners.ask();

export const press = (): boolean => interceptors.ask() || closeOpenModal() || askApp();
