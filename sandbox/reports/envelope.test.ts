/*
 * Checks readEnvelope with one envelope of three items and with input that isn't JSON.
 */
import { expect, test } from "vitest";
import { readEnvelope } from "./envelope.ts";

test("reads items with and without a length, and nothing that is no envelope", () => {
  // The line break inside makes the length necessary: 8 + 1 + 8 = 17 characters, and also 17
  // bytes, as all are ASCII.
  const text = "line one\nline two";
  const envelope = [
    '{"event_id":"e1"}',
    '{"type":"event"}',
    '{"message":"مرحبا"}',
    `{"type":"attachment","length":${text.length}}`,
    text,
    '{"type":"session","length":13}',
    '{"init":true}',
    "",
  ].join("\n");
  expect(readEnvelope(Buffer.from(envelope))).toEqual({
    eventID: "e1",
    items: [
      { type: "event", payload: { message: "مرحبا" } },
      { type: "attachment", payload: text },
      { type: "session", payload: { init: true } },
    ],
  });
  expect(readEnvelope(Buffer.from("<html>"))).toBeNull();
});
