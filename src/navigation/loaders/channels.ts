import { buffers, channel } from "redux-saga";
import type { FocusedRoute } from "./types";

/** Every newly focused route. */
export const NavigationChannel = channel<FocusedRoute>(buffers.expanding(10));

/** Wakes the loaders that wait for the end of a transition. */
export const NavigationAnimationEndChanel = channel<"end">(buffers.expanding(2));
