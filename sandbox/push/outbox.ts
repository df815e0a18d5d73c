import type { Store } from "../store/index.ts";
import type { Text } from "../store/types.ts";
import type { PushServer } from "./pushServer.ts";

interface QueuedPush {
  id: string;
  userExternalID: string;
  type: string;
  text: Text;
  url: string;
}

const outboxOf = (store: Store) => store.table<QueuedPush>("pushOutbox");

/** How another service has a message pushed to a user. */
export function queuePush(store: Store, message: Omit<QueuedPush, "id">): void {
  outboxOf(store).put({ ...message, id: String(store.nextID()) });
}

/** Sends what is queued in each device's language. A message waits until its user has a device, as after signing up. */
export function deliverOutbox(store: Store, push: PushServer): void {
  const outbox = outboxOf(store);
  const deliver = ({ id, userExternalID, type, text, url }: QueuedPush) => {
    const devices = push.devices.filter((device) => device.userExternalID === userExternalID);
    for (const device of devices) {
      const body = device.language === "ar" ? text.ar : text.en;
      push.send({ service: device.service, notification: { body }, data: { type, url, description: body } }, [
        device,
      ]);
    }
    if (devices.length > 0) {
      outbox.remove(id);
    }
  };
  outbox.watch((id) => {
    const message = outbox.get(id);
    if (message) {
      deliver(message);
    }
  });
  push.devices.watch(() => outbox.all().forEach(deliver));
}
