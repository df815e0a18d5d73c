import { useCallback } from "react";
import { useNavigation } from "../protection";
import type { RouteParams } from "../service";

/** Gives a function that opens the route, with parameters made of what the function is given. */
export function useOpener<Given extends unknown[] = []>(
  route: string,
  toParams?: (...given: Given) => RouteParams,
): (...given: Given) => void {
  const navigation = useNavigation();
  return useCallback(
    (...given: Given) => navigation.navigate(route, toParams?.(...given)),
    [navigation, route, toParams],
  );
}
