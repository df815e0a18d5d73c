import { eventually, startApp } from "src/app/testing";
import type { RootState } from "src/core";
import { navigate, ProtoolRoutes } from "src/navigation";
import { expect } from "vitest";

type Options = NonNullable<Parameters<typeof startApp>[0]>;

/** Starts as the admin of the agency that pays with credits, unless told otherwise. */
export async function startTool(options: Options = {}) {
  const app = await startApp({ as: "agencyOwner", flags: { EnableProtool: true }, ...options });
  return Object.assign(app, { state: () => app.select((state: RootState) => state) });
}

/** Opens the agency's ads and waits for their first page. */
export async function openAds(options?: Options) {
  const app = await startTool(options);
  const ads = () => app.state().agencyAds.data?.results ?? [];
  navigate(ProtoolRoutes.ADS);
  await eventually(() => expect(ads()).toHaveLength(10));
  return { app, ads };
}
