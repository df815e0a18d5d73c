import type { Context } from "hono";
import { isRecord } from "../isRecord.ts";
import { Refusal } from "./refusal.ts";

export type Body = Record<string, unknown>;

/** The JSON object that was sent; 400 for anything else. */
export async function readBody(context: Context): Promise<Body> {
  const body: unknown = await context.req.json().catch(() => null);
  if (!isRecord(body)) {
    throw new Refusal(400, "A JSON object is expected");
  }
  return body;
}

export const textIn = (body: Body, name: string): string => {
  const value = body[name];
  return typeof value === "string" ? value.trim() : typeof value === "number" ? String(value) : "";
};

export const textsIn = (body: Body, name: string): string[] => {
  const value = body[name];
  return Array.isArray(value) ? value.map(String) : [];
};

/** A text that must be there: else 400 with the field's name. */
export function requireText(body: Body, name: string): string {
  const value = textIn(body, name);
  if (value === "") {
    throw new Refusal(400, { [name]: ["This field is required"] });
  }
  return value;
}
