export { NavigationAnimationEndChanel, NavigationChannel } from "./channels";
export { LoadersRegistry, registerLoaders } from "./LoadersRegistry";
export { navigationSaga } from "./sagas";
export type * from "./types";
