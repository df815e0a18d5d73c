import { refuse } from "./errors.ts";
import { type Json, readRecord } from "./read.ts";

const NUMBERS = new Set(["long", "integer", "double"]);
const FIELD_TYPES = new Set([...NUMBERS, "keyword", "boolean", "text", "geo_point", "completion"]);

const OBJECT_KEYS = ["type", "dynamic", "enabled", "properties"];
const FIELD_KEYS = ["type", "index", "doc_values", "analyzer", "search_analyzer", "normalizer", "fields"];

export interface FieldMapping {
  type: string;
  isSearched: boolean;
  analyzer?: string;
  searchAnalyzer?: string;
  normalizer?: string;
}

type Dynamic = "strict" | "true" | "false";

interface ObjectMapping {
  dynamic: Dynamic;
  enabled: boolean;
}

interface Template {
  path: RegExp;
  valueType: string;
  mapping: FieldMapping;
}

const toPattern = (pattern: string) =>
  new RegExp(`^${pattern.replace(/[.+?^${}()|[\]\\]/g, "\\$&").replaceAll("*", ".*")}$`);

function readField(definition: Json, path: string): FieldMapping {
  const { type, index, analyzer, search_analyzer, normalizer } = readRecord(definition, path, FIELD_KEYS);
  if (!FIELD_TYPES.has(String(type))) {
    refuse(`No handler for type [${type}] declared on field [${path}]`, "mapper_parsing_exception");
  }
  return {
    type: String(type),
    isSearched: index !== false,
    analyzer: analyzer as string | undefined,
    searchAnalyzer: (search_analyzer ?? analyzer) as string | undefined,
    normalizer: normalizer as string | undefined,
  };
}

/** Which fields the documents of an index may have, as its mapping file declares them. */
export class Mapping {
  readonly fields = new Map<string, FieldMapping>();
  readonly #objects = new Map<string, ObjectMapping>();
  readonly #templates: Template[];
  readonly #excluded: RegExp[];
  readonly #parentsOfExcluded: ReadonlySet<string>;
  readonly #knownExclusions = new Map<string, boolean>();
  readonly #variants = new Map<string, string[]>();

  constructor(definition: unknown) {
    const root = readRecord(definition, "mappings", [
      "dynamic",
      "date_detection",
      "_source",
      "dynamic_templates",
      "properties",
    ]);
    const source = readRecord(root._source ?? {}, "_source", ["excludes"]);
    const excluded = (source.excludes ?? []) as string[];
    this.#excluded = excluded.map(toPattern);
    this.#parentsOfExcluded = new Set(
      excluded.filter((path) => path.includes(".")).map((path) => path.slice(0, path.lastIndexOf("."))),
    );
    this.#templates = ((root.dynamic_templates ?? []) as Json[]).flatMap((named) =>
      Object.values(named).map((template) => this.#readTemplate(template)),
    );
    this.#readObject("", { dynamic: root.dynamic, properties: root.properties }, "true");
  }

  getObject(path: string): ObjectMapping | undefined {
    return this.#objects.get(path);
  }

  /** Other ways in which the values of a field are kept. */
  variantsOf(path: string): readonly string[] {
    return this.#variants.get(path) ?? [];
  }

  /** Whether fields below this one are left out of the answers. */
  holdsExcluded(path: string): boolean {
    return this.#parentsOfExcluded.has(path);
  }

  isExcludedFromSource(path: string): boolean {
    const known = this.#knownExclusions.get(path) ?? this.#excluded.some((pattern) => pattern.test(path));
    this.#knownExclusions.set(path, known);
    return known;
  }

  /** The field that a value of an undeclared name gets; undefined when it is left out of the index. */
  addDynamicField(path: string, parent: string, value: unknown): FieldMapping | undefined {
    const { dynamic } = this.#objects.get(parent) ?? { dynamic: "strict" };
    if (dynamic === "strict") {
      refuse(
        `mapping set to strict, dynamic introduction of [${path}] within [${parent || "_doc"}] is not allowed`,
        "strict_dynamic_mapping_exception",
      );
    }
    if (dynamic === "false") {
      return undefined;
    }
    const valueType =
      typeof value === "number" ? (Number.isInteger(value) ? "long" : "double") : typeof value;
    const template = this.#templates.find((entry) => entry.valueType === valueType && entry.path.test(path));
    const field = template?.mapping ?? {
      type: valueType === "string" ? "keyword" : valueType,
      isSearched: true,
    };
    this.fields.set(path, field);
    return field;
  }

  #readTemplate(value: unknown): Template {
    const { path_match, match_mapping_type, mapping } = readRecord(value, "dynamic_templates", [
      "path_match",
      "match_mapping_type",
      "mapping",
    ]);
    const path = String(path_match);
    return {
      path: toPattern(path),
      valueType: String(match_mapping_type),
      mapping: readField(readRecord(mapping, path), path),
    };
  }

  #readObject(path: string, definition: Json, inherited: Dynamic): void {
    const {
      dynamic = inherited,
      enabled = true,
      properties = {},
    } = readRecord(definition, path, OBJECT_KEYS);
    this.#objects.set(path, { dynamic: String(dynamic) as Dynamic, enabled: enabled !== false });
    for (const [name, value] of Object.entries(readRecord(properties, path))) {
      const own = path === "" ? name : `${path}.${name}`;
      const child = readRecord(value, own);
      if (child.type === undefined || child.type === "object") {
        this.#readObject(own, child, String(dynamic) as Dynamic);
      } else {
        this.fields.set(own, readField(child, own));
        const variants = Object.entries(readRecord(child.fields ?? {}, own));
        for (const [suffix, field] of variants) {
          this.fields.set(`${own}.${suffix}`, readField(readRecord(field, own), own));
        }
        this.#variants.set(
          own,
          variants.map(([suffix]) => `${own}.${suffix}`),
        );
      }
    }
  }
}
