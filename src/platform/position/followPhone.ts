import * as Location from "expo-location";
import { DeviceError } from "../deviceError.ts";
import { PositionFailure, TIME_LIMIT } from "./positionEvents.ts";

/** Milliseconds after which the best position so far is good enough. */
const PATIENCE = 3000;
/** Metres. */
const APPROXIMATE = 1000;
const PAUSE = 100;

const errorOf = ({ coords }: Location.LocationObject) => coords.accuracy ?? Number.POSITIVE_INFINITY;

/**
 * Milliseconds. A phone begins with a position that it remembers, maybe from another place. Where people allow an approximate one
 * only, it finds a new one but a few times an hour.
 */
const oldestOf = (location: Location.LocationObject) =>
  errorOf(location) > APPROXIMATE ? 20 * 60_000 : 10_000;

/**
 * Asked for a single position, an iPhone waits some ten seconds until it is exact, which indoors it never is. This follows the phone
 * and answers the best of the first positions that it tells.
 */
export async function followPhone(samples: number): Promise<Location.LocationObject> {
  const startedAt = Date.now();
  let count = 0;
  let best: Location.LocationObject | undefined;
  let failure: string | undefined;
  const watch = await Location.watchPositionAsync(
    { accuracy: Location.Accuracy.High },
    (location) => {
      if (location.timestamp > startedAt - oldestOf(location)) {
        count += 1;
        best = best && errorOf(best) < errorOf(location) ? best : location;
      }
    },
    (reason) => {
      failure = reason;
    },
  );
  try {
    while (!best || (count < samples && Date.now() < startedAt + PATIENCE)) {
      if (failure !== undefined) {
        throw new Error(failure);
      }
      if (Date.now() > startedAt + TIME_LIMIT) {
        throw new DeviceError(PositionFailure.TOOK_TOO_LONG, "No position");
      }
      await new Promise<void>((resolve) => setTimeout(resolve, PAUSE));
    }
    return best;
  } finally {
    watch.remove();
  }
}
