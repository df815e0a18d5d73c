import type { Gesture } from "react-native-gesture-handler";

type Pan = ReturnType<typeof Gesture.Pan>;

/** Lists scroll once a finger is 8 to 10 points up or down, which a slanted swipe soon is. Two fingers zoom. */
export const takeSwipes = (pan: Pan): Pan => pan.activeOffsetX([-10, 10]).maxPointers(1);
