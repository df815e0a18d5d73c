import { act, create, type ReactTestRenderer } from "react-test-renderer";
import { expect, it, vi } from "vitest";
import { Boundary } from "./Boundary";
import { ErrorTracker } from "./errorTracker";

interface Row {
  title: string | null;
}

const draw = (rows: readonly Row[]) => (
  <>
    {rows.map((row, index) => (
      <Boundary key={index} subject={row}>
        {() => row.title?.toUpperCase() ?? readLength(row.title)}
      </Boundary>
    ))}
  </>
);

function readLength(title: string | null): number {
  return (title as string).length;
}

it("draws the rows around one that fails, reports it once, and tries it again when its record changes", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  const report = vi.spyOn(ErrorTracker, "captureException").mockReturnValue();
  const rows: Row[] = [{ title: "a" }, { title: null }, { title: null }, { title: "d" }];
  let screen: ReactTestRenderer | undefined;
  await act(async () => {
    screen = create(draw(rows));
  });
  expect(screen?.toJSON()).toEqual(["A", "D"]);
  expect(report).toHaveBeenCalledOnce();

  await act(async () => screen?.update(draw(rows.with(1, { title: "b" }))));
  expect(screen?.toJSON()).toEqual(["A", "B", "D"]);
});
