import { onTestFinished } from "vitest";

/** Replaces a method until the test ends. */
export function fakeMethod<Owner, Name extends keyof Owner>(
  owner: Owner,
  name: Name,
  fake: Owner[Name],
): void {
  const real = owner[name];
  owner[name] = fake;
  onTestFinished(() => {
    owner[name] = real;
  });
}
