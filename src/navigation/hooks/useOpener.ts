import { useCallback } from "react";
import { useNavigation } from "../protection";
import type { ParamsOf, RouteName, RouteTarget } from "../types";

type ToParams<Name extends RouteName, Given extends unknown[]> = (...given: Given) => ParamsOf<Name>;

/** Gives a function that opens the route, with parameters made of what the function is given. */
export function useOpener<Name extends RouteName, Given extends unknown[]>(
  name: Name,
  toParams: ToParams<Name, Given>,
): (...given: Given) => void;
export function useOpener<Name extends RouteName>(
  name: Record<never, never> extends ParamsOf<Name> ? Name : never,
): () => void;
export function useOpener(name: RouteName, toParams?: (...given: unknown[]) => object) {
  const navigation = useNavigation();
  return useCallback(
    (...given: unknown[]) => navigation.navigate({ name, params: toParams?.(...given) } as RouteTarget),
    [navigation, name, toParams],
  );
}
