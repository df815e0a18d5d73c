import type { Ad } from "../../store/index.ts";
import type { Desk } from "../desk.ts";

const USUAL_WAIT = 1500;

/**
 * Looks at a posted ad after a moment and lets it go live.
 * The switch "moderationDelay" sets the milliseconds; false leaves ads waiting until a test decides.
 */
export function moderateSoon({ store, sandbox }: Desk, { externalID }: Ad): void {
  const switched = sandbox.switches.value("moderationDelay");
  if (switched === false) {
    return;
  }
  const approve = () => {
    if (store.ads.get(externalID)?.state === "pending") {
      store.ads.update(externalID, { state: "active", awaitsSecondLook: false });
    }
  };
  setTimeout(approve, typeof switched === "number" ? switched : USUAL_WAIT).unref();
}
