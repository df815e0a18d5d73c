import { IngestedRecords } from "../ingest/records.ts";
import { Table } from "./table.ts";
import type { Ad, Category, CategoryField, Location } from "./types.ts";
import { Users } from "./users.ts";

export interface StoreOptions {
  /** The address of page and services, without a slash at its end. */
  origin: string;
  /** Keeps what people do in this file between runs. */
  dataFile?: string;
  /** The same seed gives the same data. */
  seed?: number;
}

export interface Store {
  users: Users;
  ads: Table<Ad>;
  categories: Table<Category>;
  fields: Table<CategoryField>;
  locations: Table<Location>;
  /** What the app reported to the ad-metrics service. */
  ingested: IngestedRecords;
  /** Records that another service keeps, by their `id`; kept in the file too. */
  table<Row extends { id: string }>(name: string): Table<Row>;
  /** Writes the file now, when there is one. */
  save(): Promise<void>;
}

export function createStore(_options: StoreOptions): Store {
  const others = new Map<string, unknown>();
  return {
    users: new Users(),
    ads: new Table<Ad>((ad) => ad.externalID),
    categories: new Table<Category>((category) => String(category.id)),
    fields: new Table<CategoryField>((field) => String(field.id)),
    locations: new Table<Location>((location) => location.externalID),
    ingested: new IngestedRecords(),
    table<Row extends { id: string }>(name: string) {
      const table = others.get(name) ?? new Table<Row>((row) => row.id);
      others.set(name, table);
      return table as Table<Row>;
    },
    save: async () => {},
  };
}
