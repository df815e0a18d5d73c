/**
 * The store's state by key. Each feature adds its slices in its own `types.ts`:
 *
 *     declare module "src/core/state/types" {
 *       interface RootState { modals: ModalsState }
 *     }
 *
 * A resource's slice follows from its entry in `Resources` (src/api/resource/types.ts).
 */
// biome-ignore lint/suspicious/noEmptyInterface: The features fill it.
export interface RootState {}
