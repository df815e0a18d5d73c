import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

/** For the `refreshControl` of a list: pulling its top down loads it anew. */
export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  tintColor?: string;
  /** Set by the list. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
