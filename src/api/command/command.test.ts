import { runSaga, stdChannel } from "redux-saga";
import { AppError, AppErrorName, ErrorTracker } from "src/core";
import { call, delay, type SagaGenerator } from "typed-redux-saga";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { findEarlier, type Outcome, runCommand } from ".";

const lost = new AppError("", { name: AppErrorName.NETWORK });
const tooOld = new AppError("", { name: AppErrorName.CONFLICT });
const forbidden = new AppError("", { name: AppErrorName.ACCESS_DENIED });
const gatewayGaveUp = new AppError("", { name: AppErrorName.SERVER, extra: { httpResponseStatus: 504 } });
const tooEarly = new AppError("", { name: AppErrorName.NOT_MODIFIED, extra: { httpResponseStatus: 304 } });
const brokenList = new AppError("", { name: AppErrorName.SERVER, extra: { httpResponseStatus: 500 } });

let person = "rana";
const environment = () => ({
  channel: stdChannel(),
  getState: () => ({ session: { userProfile: { external_id: person } } }),
});

/** A price on a server, reached over a line that loses what the test says. */
function createServer({
  send = [],
  look = [],
  isPaid = false,
}: {
  send?: unknown[];
  look?: unknown[];
  isPaid?: boolean;
}) {
  const server = { price: 100, sent: 0, looks: 0 };
  const run = (price: number, ask: typeof findEarlier = runCommand) =>
    runSaga(environment(), ask<number>, {
      subject: "price",
      content: price,
      isPaid,
      *send(): SagaGenerator<number> {
        const fault = send[server.sent++];
        yield* call(() => Promise.resolve());
        if (fault !== "request lost" && fault !== forbidden) {
          server.price = price;
        }
        if (fault) {
          throw fault === "request lost" ? lost : fault;
        }
        return price;
      },
      *look(): SagaGenerator<number | null> {
        const fault = look[server.looks++];
        yield* call(() => Promise.resolve());
        if (fault) {
          throw fault;
        }
        return server.price === price ? price : null;
      },
    }).toPromise() as Promise<Outcome<number>>;
  return { server, run };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(ErrorTracker, "captureException").mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const settle = async <Result>(outcome: Promise<Result>) => {
  await vi.runAllTimersAsync();
  return outcome;
};

test.each([
  ["everything arrives", {}, { status: "done", result: 90 }],
  ["the answer got lost", { send: [lost] }, { status: "done", result: 90 }],
  ["the request got lost", { send: ["request lost"] }, { status: "refused", error: lost }],
  ["it is so already", { send: [tooOld] }, { status: "done", result: 90 }],
  ["it is forbidden", { send: [forbidden] }, { status: "refused", error: forbidden }],
  ["the line stays broken for a moment", { send: [lost], look: [lost] }, { status: "done", result: 90 }],
  [
    "the line stays broken",
    { send: [lost], look: [lost, lost, lost, lost] },
    { status: "unknown", error: lost },
  ],
])("%s", async (_name, faults, expected) => {
  const { server, run } = createServer(faults);
  expect(await settle(run(90))).toEqual(expected);
  expect(server.sent).toBe(1);
  // Leaves nothing in doubt for the next test.
  await settle(run(80));
});

test("what is paid for is looked for until it can't be on its way any more", async () => {
  const { server, run } = createServer({ send: ["request lost"], isPaid: true });
  setTimeout(() => Object.assign(server, { price: 90 }), 9000);
  expect(await settle(run(90))).toEqual({ status: "done", result: 90 });
});

test("what is asked for again while it runs is sent once; other values wait for their turn, and the last one stands", async () => {
  const { server, run } = createServer({});
  const outcomes = await settle(Promise.all([run(90), run(90), run(80), run(90)]));
  expect(outcomes.map((outcome) => outcome.status === "done" && outcome.result)).toEqual([90, 90, 80, 90]);
  expect(server).toMatchObject({ sent: 3, price: 90 });
});

/** A package on a server, which may be used again and again. A number is a gateway that gives up so many milliseconds early. */
function createPackage({
  send = [],
  list = [],
  patience = 0,
}: {
  send?: unknown[];
  list?: unknown[];
  /** Milliseconds until that gateway gives up. */
  patience?: number;
}) {
  const uses = ["an earlier boost"];
  const makeUse = (content: string) => void uses.push(`${content} ${uses.length}`);
  const start = (content: string, run = runCommand) =>
    runSaga(environment(), run<string>, {
      subject: "package",
      content,
      *send(): SagaGenerator<string> {
        const fault = send.shift();
        yield* call(() => Promise.resolve());
        if (typeof fault === "number") {
          setTimeout(makeUse, patience + fault, content);
          yield* delay(patience);
          throw gatewayGaveUp;
        }
        if (fault === tooEarly) {
          throw fault;
        }
        if (fault !== "request lost") {
          makeUse(content);
        }
        if (fault) {
          throw lost;
        }
        return "used";
      },
      *findAlike() {
        const fault = list.shift();
        yield* call(() => (fault ? Promise.reject(fault) : Promise.resolve()));
        return uses.filter((one) => one.includes(content)).map((id) => ({ id, result: "used" }));
      },
    });
  const use = async (content: string, run = runCommand) => {
    const outcome = start(content, run).toPromise() as Promise<Outcome<string>>;
    return [(await settle(outcome)).status, uses.length];
  };
  return { start, use };
}

test("an earlier use never passes for a new one, and nothing is sent when the earlier ones can't be read", async () => {
  const { use } = createPackage({ send: [lost, "request lost"], list: [lost] });
  expect(await use("boost")).toEqual(["refused", 1]);
  expect(await use("boost")).toEqual(["done", 2]);
  expect(await use("boost")).toEqual(["refused", 2]);
  expect(await use("boost")).toEqual(["done", 3]);
});

test("a doubt outlives another change of its subject and the app, but not the hour", async () => {
  const isBroken = [lost, lost, lost, lost];
  const { use } = createPackage({
    send: [lost, null, lost],
    list: [null, ...isBroken, null, null, null, ...isBroken],
  });
  expect(await use("boost")).toEqual(["unknown", 2]);
  expect(await use("elite")).toEqual(["done", 3]);
  vi.resetModules();
  const { runCommand: afterRestart } = await import(".");
  expect(await use("boost", afterRestart)).toEqual(["done", 3]);

  expect(await use("boost", afterRestart)).toEqual(["unknown", 4]);
  vi.advanceTimersByTime(3_600_000);
  expect(await use("boost", afterRestart)).toEqual(["done", 5]);
});

test.each([0, 30_000])(
  "a use that the marketplace still works on is not made a second time, %i ms later",
  async (patience) => {
    const { use } = createPackage({ send: [9000], patience });
    expect(await use("boost")).toEqual(["done", 2]);
  },
);

test("a use that the marketplace has answered is not waited for", async () => {
  const { use } = createPackage({ send: [tooEarly] });
  const start = Date.now();
  expect(await use("boost")).toEqual(["refused", 1]);
  expect(Date.now() - start).toBeLessThan(1000);
});

test.each([
  ["after its request failed", 0, 12_000],
  ["before it was answered", 30_000, 8000],
])("an app that is closed %s waits for the use that is still on its way", async (_name, patience, late) => {
  const { start, use } = createPackage({ send: [late], patience });
  const first = start("boost");
  await vi.advanceTimersByTimeAsync(2000);
  first.cancel();
  vi.resetModules();
  const { runCommand: afterRestart } = await import(".");
  expect(await use("boost", afterRestart)).toEqual(["done", 2]);
});

test("a doubt of one tab holds in the others, too", async () => {
  const isBroken = [lost, lost, lost, lost];
  const { use } = createPackage({ send: [null, lost], list: [null, null, ...isBroken] });
  expect(await use("boost")).toEqual(["done", 2]);
  vi.resetModules();
  const { runCommand: inOtherTab } = await import(".");
  expect(await use("elite", inOtherTab)).toEqual(["unknown", 3]);
  expect(await use("elite")).toEqual(["done", 3]);
});

test("a doubt belongs to the person who had it", async () => {
  const { use } = createPackage({ send: [lost], list: [null, lost, lost, lost, lost] });
  expect(await use("boost")).toEqual(["unknown", 2]);
  person = "karim";
  expect(await use("boost")).toEqual(["done", 3]);
  person = "rana";
  expect(await use("boost")).toEqual(["done", 3]);
});

test("what waits for its turn is not sent for the next person", async () => {
  const { server, run } = createServer({});
  const outcomes = [run(90), run(80)];
  person = "karim";
  expect((await settle(Promise.all(outcomes))).map(({ status }) => status)).toEqual(["refused", "refused"]);
  expect(server.sent).toBe(0);
  person = "rana";
});

test("a list that can't be read costs the look-up, not the use", async () => {
  const isBroken = [brokenList, new TypeError(), brokenList, brokenList];
  const { use } = createPackage({
    send: [null, lost],
    list: [new TypeError(), null, ...isBroken, ...isBroken],
  });
  expect(await use("boost")).toEqual(["done", 2]);
  expect(await use("boost")).toEqual(["unknown", 3]);
  expect(await use("boost")).toEqual(["done", 4]);
});

test("whoever asks what became of a change waits for one that is on its way", async () => {
  const { run } = createServer({});
  const outcomes = await settle(Promise.all([run(90), run(90, findEarlier), run(80, findEarlier)]));
  expect(outcomes).toEqual([{ status: "done", result: 90 }, { status: "done", result: 90 }, null]);
});

test("after an unknown outcome the next press looks first", async () => {
  const { server, run } = createServer({ send: [lost], look: [lost, lost, lost, lost] });
  await settle(run(90));
  expect(await settle(run(90))).toEqual({ status: "done", result: 90 });
  expect(server.sent).toBe(1);
});
