/** What surfaces throw on those beneath them, as `boxShadow`. */
export const Shadows = Object.freeze({
  header: "0 4px 2px rgba(0, 0, 0, 0.05), 0 1px 3px rgba(0, 0, 0, 0.12)",
  container: "1px 1px 3px rgba(0, 0, 0, 0.4)",
  dropdown: "0 1px 4px rgba(0, 0, 0, 0.2)",
  toast: "0 4px 16px rgba(0, 0, 0, 0.18)",
  dialog: "0 8px 24px rgba(0, 0, 0, 0.16)",
  /** For sheets at the bottom edge. The pale line shows where a sheet begins in the dark, where its shadow can't be seen. */
  sheet: "0 -1px 0 rgba(255, 255, 255, 0.24), 0 -4px 16px rgba(0, 0, 0, 0.16)",
});
