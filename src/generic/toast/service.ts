import type { ToastRecord } from "./types";

const DEFAULT_TIME = 4000;
const LEAVING_TIME = 200;

export interface ShownToast {
  /** Tells two toasts with the same texts apart. */
  id: number;
  record: ToastRecord;
  /** False while the toast leaves. */
  isVisible: boolean;
}

let shown: ShownToast | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;
let lastID = 0;
const listeners = new Set<() => void>();

function set(next: ShownToast | null): void {
  shown = next;
  for (const listener of listeners) {
    listener();
  }
}

function hide(): void {
  clearTimeout(timer);
  if (shown) {
    set({ ...shown, isVisible: false });
    timer = setTimeout(() => set(null), LEAVING_TIME);
  }
}

/** One toast at a time: a new one takes the place of the one on screen. */
function show(record: ToastRecord): void {
  clearTimeout(timer);
  lastID += 1;
  set({ id: lastID, record, isVisible: true });
  if (record.autoHide !== false) {
    timer = setTimeout(hide, record.visibilityTime ?? DEFAULT_TIME);
  }
}

export const toastService = {
  show,
  hide,
  getShown: (): ShownToast | null => shown,
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
