import { expect, test } from "vitest";
import { SessionErrorKey } from "./constants";
import { SessionError, SessionHTTPError } from "./errors";

test("an error keeps its details from generic walks and shows them as JSON", () => {
  const error = new SessionError("No", { name: SessionErrorKey.INPUT, extra: { field: "name" } });
  expect(Object.keys(error)).toEqual([]);
  expect(JSON.parse(JSON.stringify(error))).toEqual({
    name: "SessionErrorInput",
    source: null,
    field: "name",
  });
});

const circular: Record<string, unknown> = {};
circular.self = circular;

test.each([
  [{}, {}],
  [{ httpResponseStatus: 0, httpResponseBody: "" }, {}],
  [
    { httpRequestURL: "https://a.example", httpRequestAccept: "text/html", httpResponseStatus: 400 },
    { url: "https://a.example", options: '#{"headers":[["accept","text/html"]]}', status: 400 },
  ],
  [
    { httpResponseBody: "text", invalidFields: {} },
    { data: "text", invalidFields: {} },
  ],
  [{ httpResponseBody: { error: "x" } }, { data: '#{"error":"x"}' }],
  [{ httpResponseBody: circular }, { data: "[object Object]" }],
  [{ httpResponseWwwAuthenticateHeader: "tk-login" }, { headers: [["www-authenticate", "tk-login"]] }],
])("the exchange %o is reported as %o", (extra, reported) => {
  const error = new SessionHTTPError("", { name: SessionErrorKey.SERVER, extra });
  expect(error.toJSON()).toEqual({ name: "SessionErrorServer", source: null, ...reported });
});
