import { createValue } from "src/platform/signal";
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

const shown = createValue<ShownToast | null>(null);
let timer: ReturnType<typeof setTimeout> | undefined;
let lastID = 0;

function hide(): void {
  clearTimeout(timer);
  const toast = shown.get();
  if (toast) {
    shown.set({ ...toast, isVisible: false });
    timer = setTimeout(() => shown.set(null), LEAVING_TIME);
  }
}

/** One toast at a time: a new one takes the place of the one on screen. */
function show(record: ToastRecord): void {
  clearTimeout(timer);
  lastID += 1;
  shown.set({ id: lastID, record, isVisible: true });
  if (record.autoHide !== false) {
    timer = setTimeout(hide, record.visibilityTime ?? DEFAULT_TIME);
  }
}

export const toastService = {
  show,
  hide,
  getShown: shown.get,
  subscribe: shown.subscribe,
};
