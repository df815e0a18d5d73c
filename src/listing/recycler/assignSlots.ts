interface Tenant {
  id: string;
  /** Rows of one kind can take over each other's components. */
  kind: string;
}

/** A mounted cell, known to React by its key, and the row that it shows. */
export interface Slot extends Tenant {
  key: number;
}

function takeFirst(slots: Slot[], fits: (slot: Slot) => boolean): Slot | undefined {
  const index = slots.findIndex(fits);
  return index < 0 ? undefined : slots.splice(index, 1)[0];
}

/** Rows that stay keep their slots; those that come move into the slots of those that left. */
export function assignSlots(previous: readonly Slot[], tenants: readonly Tenant[]): Slot[] {
  const vacant = [...previous];
  let lastKey = Math.max(0, ...previous.map(({ key }) => key));
  const kept = tenants.map(({ id, kind }) =>
    takeFirst(vacant, (slot) => slot.id === id && slot.kind === kind),
  );
  return tenants.map((tenant, index) => {
    const slot = kept[index] ?? takeFirst(vacant, ({ kind }) => kind === tenant.kind);
    return { ...tenant, key: slot?.key ?? ++lastKey };
  });
}
