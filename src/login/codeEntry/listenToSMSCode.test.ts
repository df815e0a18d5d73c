import { expect, test, vi } from "vitest";
import { listenToSMSCode } from "./listenToSMSCode";

const phone = vi.hoisted(() => ({ listeners: new Set<(text: string) => void>() }));
vi.mock("src/platform/smsCode", () => ({
  smsReader: {
    listen(listener: (text: string) => void) {
      phone.listeners.add(listener);
      return () => phone.listeners.delete(listener);
    },
  },
}));

const receive = (text: string) => {
  for (const listener of [...phone.listeners]) {
    listener(text);
  }
};

test("waits for the first whole word of four digits, then stops", () => {
  const onCode = vi.fn();
  listenToSMSCode(onCode);
  for (const text of ["Your order 12345 is here", "Room A1234", "4821 is your code, not 9999", "1111"]) {
    receive(text);
  }
  expect(onCode.mock.calls).toEqual([["4821"]]);
  expect(phone.listeners.size).toBe(0);
});

test("a screen that opens again takes the code from the one that was left", () => {
  const [left, open] = [vi.fn(), vi.fn()];
  listenToSMSCode(left);
  const stop = listenToSMSCode(open);
  receive("4821 is your code");
  expect(left).not.toHaveBeenCalled();
  expect(open).toHaveBeenCalledWith("4821");
  listenToSMSCode(open);
  stop();
  expect(phone.listeners.size).toBe(1);
});
