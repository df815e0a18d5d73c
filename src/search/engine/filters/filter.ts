/*
 * Holds what the kinds of filters have in common: an attribute, a value, a key and an operator,
 * which serialize writes out as plain data together with the kind's name.
 */
import { FilterOperator } from "../constants";
import type { SerializedFilter } from "./types";

export interface FilterOptions<Value> {
  attribute: string;
  value: Value;
  /** What the filter is known by in a collection; its attribute when absent. */
  key?: string;
  operator?: FilterOperator;
}

export abstract class SearchFilter<Value = unknown> {
  static readonly TYPE_NAME: string;

  readonly attribute: string;
  readonly value: Value;
  readonly key: string;
  readonly operator: FilterOperator;

  constructor({ attribute, value, key, operator }: FilterOptions<Value>) {
    this.attribute = attribute;
    this.value = value;
    this.key = key ?? attribute;
    this.operator = operator ?? FilterOperator.AND;
  }

  get typeName(): string {
    // Read through the constructor so that an instance reports its subclass's name.
    return (this.constructor as typeof SearchFilter).TYPE_NAME;
  }

  /**
   * A subclass with further options must override this, or they are lost in storage.
   */
  serialize(): SerializedFilter {
    const { attribute, key, value, operator } = this;
    return { type: this.typeName, attribute, key, value, operator };
  }
}
