import { ErrorTracker } from "src/core";
import { type PermissionStatus, permissions } from "src/platform/permissions";
import { position } from "src/platform/position";
import "src/platform/testing";
import { afterEach, expect, it, vi } from "vitest";
import { checkAndRequestLocationProviderEnabled, checkOrRequestLocationPermissions } from "./permissions";

afterEach(() => {
  vi.restoreAllMocks();
});

it.each<[PermissionStatus, PermissionStatus | null, boolean]>([
  ["granted", null, true],
  ["blocked", null, false],
  ["unavailable", null, false],
  ["denied", "granted", true],
  ["denied", "denied", false],
])("a permission that is %s and then answered with %s: %s", async (status, answer, expected) => {
  vi.spyOn(permissions, "check").mockResolvedValue(status);
  const request = vi.spyOn(permissions, "request").mockResolvedValue(answer ?? "denied");
  expect(await checkOrRequestLocationPermissions()).toBe(expected);
  expect(request).toHaveBeenCalledTimes(answer === null ? 0 : 1);
});

it.each([
  ["ERR00", 0],
  ["ERR02", 1],
])("location services stay off after the error %s, reported %s times", async (code, reports) => {
  const report = vi.spyOn(ErrorTracker, "captureException").mockImplementation(() => {});
  vi.spyOn(position, "enableProvider").mockRejectedValue(Object.assign(new Error("off"), { code }));
  expect(await checkAndRequestLocationProviderEnabled()).toBe(false);
  expect(report).toHaveBeenCalledTimes(reports);
});
