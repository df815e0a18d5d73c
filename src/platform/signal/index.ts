interface Signal<T> {
  emit(value: T): void;
  subscribe(listener: (value: T) => void): () => void;
}

export interface Value<T> {
  get(): T;
  set(value: T): void;
  subscribe(listener: (value: T) => void): () => void;
}

export function createSignal<T>(): Signal<T> {
  const listeners = new Set<{ call: (value: T) => void }>();
  return {
    emit(value) {
      for (const listener of [...listeners]) {
        listener.call(value);
      }
    },
    subscribe(call) {
      const listener = { call };
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

/** A value with listeners, which hear of real changes only. */
export function createValue<T>(initial: T): Value<T> {
  const changes = createSignal<T>();
  let current = initial;
  return {
    get: () => current,
    set(value) {
      if (!Object.is(value, current)) {
        current = value;
        changes.emit(value);
      }
    },
    subscribe: changes.subscribe,
  };
}
