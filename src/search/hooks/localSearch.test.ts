import type { LiteAd } from "src/domain";
import { expect, it } from "vitest";
import { type LocalPage, LocalSearch } from "./localSearch";

const pageOf = (externalID: string): LocalPage => ({
  hits: [{ externalID } as LiteAd],
  nbHits: 2,
  nbPages: 2,
});
const listed = (search: LocalSearch) => search.getState().ads.map(({ externalID }) => externalID);

it("fetches each page once and with one seed, however often the end of the list asks", async () => {
  const search = new LocalSearch();
  const seeds = new Set<number>();
  const fetchPage = async (page: number, seed: number) => {
    seeds.add(seed);
    return pageOf(`page ${page}`);
  };
  await search.load(1, fetchPage);
  await Promise.all([search.load(undefined, fetchPage), search.load(undefined, fetchPage)]);
  await search.load(undefined, fetchPage);
  expect([listed(search), seeds.size]).toEqual([["page 1", "page 2"], 1]);
});

it("drops the answer and the failure of a call that a newer one overtook", async () => {
  const search = new LocalSearch();
  await Promise.all([
    search.load(1, async () => pageOf("old")),
    search.load(1, () => Promise.reject(new Error("older failure"))),
    search.load(1, async () => pageOf("new")),
  ]);
  expect(listed(search)).toEqual(["new"]);
  expect(search.getState()).toMatchObject({ pageNumber: 2, error: undefined });
});

it("keeps what is listed when a further page fails, and fetches that page next", async () => {
  const search = new LocalSearch();
  const fetchPage = async (page: number) => pageOf(`page ${page}`);
  await search.load(1, fetchPage);
  const failing = search.load(undefined, () => Promise.reject(new Error("refused")));
  await expect(failing).rejects.toThrow("refused");
  expect(listed(search)).toEqual(["page 1"]);
  await search.load(undefined, fetchPage);
  expect(listed(search)).toEqual(["page 1", "page 2"]);
});
