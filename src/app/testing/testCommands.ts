import isEqual from "fast-deep-equal";
import { SessionActionKey } from "src/session/constants";
import { expect, test } from "vitest";
import { eventually, startApp, type TestApp, type TestAppOptions } from ".";

interface Attempt {
  /** Asks for the change, as the button on the screen does. */
  press: () => unknown;
  /** What the marketplace holds of it, counted where doing it twice would show. */
  held: () => unknown;
  /** The same as the app's screens have it. */
  shown: () => unknown;
  /** What both say once it is done. */
  done: unknown;
  /** What another device or the other party does just before. */
  changeElsewhere: () => unknown;
  /** What both say after that, if the change no longer fits. */
  doneAfterwards?: unknown;
  /** Another device changes something else of the record, or adds one that says the same. */
  changeBeside: () => unknown;
}

export interface Command extends TestAppOptions {
  /** The request that makes the change. */
  path: string;
  method?: string;
  /** Opens what the command needs. Each attempt is about another record. */
  open: (app: TestApp) => Promise<(attempt: number) => Attempt | Promise<Attempt>>;
}

/** What the person is told of a change that was not made. */
const countNotices = ({ toasts, alerts, navigation, actions }: TestApp) =>
  [
    toasts.filter(({ type }) => type === "error" || type === "warning"),
    alerts,
    navigation.visited.filter(({ name }) => /error/i.test(name)),
    actions.filter(({ type, error }) => type === SessionActionKey.SET_ERROR && error),
  ].flat().length;

/** Presses again only if the app says that nothing came of it. */
async function pressUntilDone(app: TestApp, { press, held, done }: Attempt): Promise<void> {
  const notices = countNotices(app);
  const before = held();
  const errors = app.errors.length;
  press();
  await eventually(() => expect(app.errors.length).toBeGreaterThan(errors));
  // What may still be on its way is looked for until then.
  app.skipTime(15_000);
  await eventually(() => expect([notices, before]).not.toEqual([countNotices(app), held()]));
  if (!isEqual(held(), done)) {
    press();
  }
}

const CASES: Record<string, (app: TestApp, attempt: Attempt, command: Command) => Promise<unknown>> = {
  async "pressed twice"(_app, { press }) {
    press();
    press();
  },
  async "answer lost"({ sandbox }, { press }, { path, method }) {
    sandbox.switches.addRule({ action: "lose", path, method, times: 1 });
    press();
  },
  async "request lost"(app, attempt, { path, method }) {
    app.sandbox.switches.addRule({ action: "cut", path, method, times: 1 });
    await pressUntilDone(app, attempt);
  },
  async "request lost while something else changed the record, by a slow clock"(app, attempt, command) {
    app.skipTime(-2000);
    await attempt.changeBeside();
    app.sandbox.switches.addRule({ action: "cut", path: command.path, method: command.method, times: 1 });
    await pressUntilDone(app, attempt);
  },
  async "answer lost, by a fast clock"({ sandbox, skipTime }, { press }, { path, method }) {
    skipTime(4000);
    sandbox.switches.addRule({ action: "lose", path, method, times: 1 });
    press();
  },
  async "changed elsewhere before"({ skipTime }, { press, changeElsewhere }) {
    await changeElsewhere();
    skipTime(10_000);
    press();
  },
};

/**
 * Makes each change in six ways. Afterwards the app says what the marketplace holds, and nothing was done twice. The names
 * are those of the API's operations.
 */
export function testCommands(commands: Record<string, Command>): void {
  test.each(Object.entries(commands))("%s", async (_name, command) => {
    const app = await startApp(command);
    const begin = await command.open(app);
    for (const [index, [name, meet]] of Object.entries(CASES).entries()) {
      const attempt = await begin(index);
      await meet(app, attempt, command);
      const { done, doneAfterwards = done } = attempt;
      const expected = name === "changed elsewhere before" ? doneAfterwards : done;
      await eventually(() =>
        expect({ name, held: attempt.held(), shown: attempt.shown() }).toEqual({
          name,
          held: expected,
          shown: expected,
        }),
      );
    }
  });
}
