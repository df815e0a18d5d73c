import { expect, test } from "@jest/globals";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { useSheetMovement } from "src/generic/bottomSheet/useSheetMovement";

test("an open sheet that loses a row comes down by its height", async () => {
  const { result, rerender } = renderHook((height: number) => useSheetMovement({ height, onDrag() {} }), {
    initialProps: 164,
  });
  const expectLift = (height: number) => waitFor(() => expect(result.current.lift.value).toBe(height));
  await act(async () => result.current.commands.open());
  await expectLift(164);
  rerender(82);
  await expectLift(82);
});
