import { ErrorTracker } from "src/core";
import { afterEach, expect, test, vi } from "vitest";
import { KordaNexilChatApi } from ".";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const lookUp = (answer: unknown) => {
  vi.stubGlobal("fetch", async () => Response.json(answer));
  return new KordaNexilChatApi().getUsers(["a", "b"]);
};

test("a person who can't be read is left out, and an answer that is no list is no answer", async () => {
  vi.spyOn(ErrorTracker, "captureException").mockReturnValue();
  const known = { externalID: "a", name: "Rana" };
  expect(await lookUp([null, known, { name: "Nobody" }])).toEqual([{ ...known, xid: "a" }]);
  expect(await lookUp(null)).toEqual([]);
  await expect(lookUp({ error: "busy" })).rejects.toThrow("The answer has the wrong shape");
});
