import { Toast } from "src/generic/toast";
import { login, sendCode } from "src/session/sagas";
import { createTestSession } from "src/session/testing";
import { beforeEach, expect, test, vi } from "vitest";
import { type SubmitReason, submitProfile } from "./actions";
import { editProfileSaga } from "./sagas";

const { opened, proved, stack } = vi.hoisted(() => ({
  opened: [] as string[],
  proved: [] as string[],
  stack: new Set<string>(),
}));

vi.mock("src/platform/cookies", async () => (await import("src/session/testing/device")).cookieModule);
vi.mock(
  "src/platform/secureStore",
  async () => (await import("src/session/testing/device")).secureStoreModule,
);
vi.mock("src/platform/storage", async () => (await import("src/session/testing/device")).storageModule);
vi.mock("src/generic/toast", () => ({ Toast: { show: vi.fn() } }));
vi.mock("src/navigation", async () => ({
  ...(await import("src/navigation/constants")),
  navigate: (route: string) => void opened.push(route),
  hasRouteInStack: (route: string) => stack.has(route),
}));
vi.mock("src/login", async () => ({
  ...(await import("src/login/errorTexts")),
  // biome-ignore lint/correctness/useYield: the code flow has tests of its own
  *validateTargetSaga(target: string) {
    proved.push(target);
    return { isCanceled: true };
  },
}));

const email = "nadia@mail.example";
let t: ReturnType<typeof createTestSession>;

beforeEach(async () => {
  opened.length = 0;
  proved.length = 0;
  stack.add("editProfile");
  vi.clearAllMocks();
  t = createTestSession();
  await t.run(sendCode, { channel: "email", email });
  await t.run(login, {
    authMethod: "email_code",
    email,
    code: await t.lastCode(email),
    password: "Cedar_2026",
  });
  t.start(editProfileSaga);
});

async function submit(values: Parameters<typeof submitProfile>[0], reason?: SubmitReason): Promise<void> {
  t.store.dispatch(submitProfile(values, reason));
  await vi.waitFor(() => expect(t.actions.at(-1)?.type).toBe("EDIT_PROFILE/VERIFY_DONE"));
}

const profile = () => t.users.findByEmail(email);

test("proves new addresses first; an emptied description is saved, an emptied name is not", async () => {
  await submit({ name: "Nadia", description: "Sells boats" });
  await submit({ phoneNumber: "+96170555123", email: "new@mail.example", name: "", description: "" });
  expect(proved).toEqual(["+96170555123", "new@mail.example"]);
  expect(profile()).toMatchObject({ name: "Nadia", description: "" });
  expect(opened).toEqual(["editProfile", "editProfile"]);
  // As when a notification was opened from the code screen.
  stack.clear();
  await submit({ name: "Nadia" });
  expect(opened).toHaveLength(2);
});

test("the name of a new account is asked for until it is saved", async () => {
  const hasGoneOn = () => t.actions.some(({ type }) => type === "CLOSE_LOGIN/COMPUTE_NEXT_SCREEN");
  t.send.mockRejectedValueOnce(new TypeError("Failed to fetch"));
  await submit({ name: "Nadia" }, "register");
  expect(Toast.show).toHaveBeenCalledWith({ type: "error", text2: "We could not reach our servers." });
  expect(hasGoneOn()).toBe(false);
  await submit({ name: "Nadia" }, "register");
  expect(hasGoneOn()).toBe(true);
});
