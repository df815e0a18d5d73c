import { serviceReports } from "src/platform/browser/simulation";
import { expect, test } from "vitest";
import { PerfTraces, perfTracer } from "./performance";

test("an operation is measured once for each run of it", async () => {
  const { LOAD_APP } = PerfTraces;
  await perfTracer.start(LOAD_APP);
  perfTracer.incrementMetric(LOAD_APP, "loaded_messages_count", 2);
  await perfTracer.start(LOAD_APP);
  perfTracer.incrementMetric(LOAD_APP, "loaded_messages_count", 3);
  await perfTracer.stop(LOAD_APP);
  perfTracer.putAttribute(LOAD_APP, "error", "late");
  await perfTracer.stop(LOAD_APP);
  await perfTracer.start(LOAD_APP);
  await perfTracer.stop(LOAD_APP);
  expect(serviceReports).toMatchObject([
    { name: "load_app", value: { attributes: {}, metrics: { loaded_messages_count: 5 } } },
    { name: "load_app", value: { attributes: {}, metrics: {} } },
  ]);
});
