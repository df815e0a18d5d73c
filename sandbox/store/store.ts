import { IngestedRecords } from "../ingest/records.ts";
import { Changes } from "./changes.ts";
import { fillWithSamples } from "./sample/index.ts";
import { emptyProfile } from "./sample/profiles.ts";
import { Table } from "./table.ts";
import { createTables, type Tables } from "./tables.ts";
import { createAccount } from "./user.ts";

export interface StoreOptions {
  /** The address of page and services, without a slash at its end. */
  origin: string;
  /** Keeps what people do in this file between runs. */
  dataFile?: string;
  /** The same seed gives the same data. */
  seed?: number;
}

export interface Store extends Tables {
  origin: string;
  /** What the app reported to the ad-metrics service. */
  ingested: IngestedRecords;
  /** Records that another service keeps, by their `id`; kept in the file too. */
  table<Row extends { id: string }>(name: string): Table<Row>;
  /** A number that nothing else is called by. */
  nextID(): number;
  /** Writes the file now, when there is one. */
  save(): void;
}

export function createStore({ origin, dataFile, seed = 1 }: StoreOptions): Store {
  const changes = new Changes(dataFile, seed);
  const tables = createTables();
  fillWithSamples(tables, { seed, now: changes.madeAt, origin });
  const { users, profiles, ...rest } = tables;
  changes.watch("users", users, createAccount);
  changes.watch("profiles", profiles, (row) => ({ ...emptyProfile(row.userExternalID), ...row }));
  for (const [name, table] of Object.entries(rest)) {
    changes.watch(name, table as Table<object>);
  }

  const others = new Map<string, Table<never>>();
  return {
    ...tables,
    origin,
    ingested: new IngestedRecords(),
    table<Row extends { id: string }>(name: string) {
      const known = others.get(name);
      if (known !== undefined) {
        return known as unknown as Table<Row>;
      }
      const table = new Table<Row>(({ id }) => id);
      changes.watch(`other/${name}`, table);
      others.set(name, table as unknown as Table<never>);
      return table;
    },
    nextID: () => changes.nextID(),
    save: () => changes.save(),
  };
}
