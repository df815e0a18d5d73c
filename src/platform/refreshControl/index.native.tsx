import { RefreshControl as NativeRefreshControl } from "react-native";
import type { RefreshControlProps } from "./types.ts";

export type * from "./types.ts";

export const RefreshControl = ({ tintColor, ...props }: RefreshControlProps) => (
  <NativeRefreshControl {...props} tintColor={tintColor} colors={tintColor ? [tintColor] : undefined} />
);
