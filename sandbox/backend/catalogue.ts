import { distanceBetween } from "../search/engine/geometry.ts";
import type { Category, CategoryField, Location, Store } from "../store/index.ts";

interface Point {
  lat: number;
  lng: number;
}

const toPlace = ({ lat, lng }: Point) => ({ lat, lon: lng });

const kilometresBetween = (first: Point, second: Point): number =>
  distanceBetween(toPlace(first), toPlace(second)) / 1000;

interface Node {
  id: number;
  externalID: string;
  parentID: number | null;
}

/** A tree by its identifiers; it does not change while the sandbox runs. */
class Tree<Entry extends Node> {
  readonly all: readonly Entry[];
  readonly #byID: Map<number, Entry>;
  readonly #byExternalID: Map<string, Entry>;
  readonly #paths = new Map<number, Entry[]>();
  readonly #children = new Map<number | null, Entry[]>();

  constructor(entries: readonly Entry[]) {
    this.all = entries;
    this.#byID = new Map(entries.map((entry) => [entry.id, entry]));
    this.#byExternalID = new Map(entries.map((entry) => [entry.externalID, entry]));
    for (const entry of entries) {
      this.#children.set(entry.parentID, [...this.childrenOf(entry.parentID), entry]);
    }
  }

  find(externalID: string | undefined | null): Entry | undefined {
    return externalID ? this.#byExternalID.get(externalID) : undefined;
  }

  childrenOf(id: number | null): Entry[] {
    return this.#children.get(id) ?? [];
  }

  /** From the top level down to the entry itself. */
  pathOf(id: number): Entry[] {
    const known = this.#paths.get(id);
    if (known !== undefined) {
      return known;
    }
    const entry = this.#byID.get(id);
    const path =
      entry === undefined ? [] : [...(entry.parentID === null ? [] : this.pathOf(entry.parentID)), entry];
    this.#paths.set(id, path);
    return path;
  }

  isWithin(id: number, externalID: string): boolean {
    return this.pathOf(id).some((entry) => entry.externalID === externalID);
  }
}

/** Categories with their fields, and places. */
export class Catalogue {
  readonly categories: Tree<Category>;
  readonly locations: Tree<Location>;
  readonly #fields = new Map<number | null, CategoryField[]>();

  constructor(store: Store) {
    this.categories = new Tree(store.categories.all());
    this.locations = new Tree(store.locations.all());
    for (const field of store.fields.all()) {
      this.#fields.set(field.categoryID, [...this.fieldsOf(field.categoryID), field]);
    }
  }

  fieldsOf(categoryID: number | null): CategoryField[] {
    return this.#fields.get(categoryID) ?? [];
  }

  /** The deepest place near the point; null when none is within the distance. */
  closestLocation(point: Point, kilometres: number): Location | null {
    const places = this.locations.all
      .flatMap((place) => (place.geography && place.level > 1 ? [{ place, geography: place.geography }] : []))
      .map(({ place, geography }) => ({ place, distance: kilometresBetween(point, geography) }))
      .filter(({ distance }) => distance <= kilometres)
      .sort((first, second) => first.distance - second.distance || second.place.level - first.place.level);
    return places[0]?.place ?? null;
  }
}
