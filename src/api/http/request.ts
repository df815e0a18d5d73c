import { AppError, AppErrorName } from "src/core";
import { FetchError, fetchDataWithTimeout, type RequestOptions } from "./transport";

export interface RequestResult<Data = unknown> {
  readonly status: number;
  readonly data: Data;
}

type RequestDetails = {
  httpRequestURL: string;
  httpRequestAccept: string | null;
  httpResponseStatus: number | null;
  httpResponseBody: unknown;
  httpResponseContentType: string | null;
};

const NO_REQUEST = "Failed to make network request";

function describeFailure(error: Error): { message: string; name: AppErrorName } {
  if (error.name === "AbortError") {
    return { message: "Request timed out", name: AppErrorName.TIMEOUT };
  }
  if (error instanceof FetchError && error.type === "invalid-json") {
    return { message: "Failed to decode/parse body", name: AppErrorName.DECODE };
  }
  if (error instanceof FetchError && error.type === "content-type-mismatch") {
    return { message: error.message, name: AppErrorName.CONTENT_TYPE };
  }
  return {
    message: NO_REQUEST,
    name: error.name === "TypeError" ? AppErrorName.NETWORK : AppErrorName.REQUEST,
  };
}

const refusals: Readonly<Record<number, [message: string, name: AppErrorName]>> = {
  304: ["Not modified", AppErrorName.NOT_MODIFIED],
  400: ["Request input was invalid", AppErrorName.INPUT],
  401: ["Authentication required", AppErrorName.AUTH_REQUIRED],
  403: ["Access denied", AppErrorName.ACCESS_DENIED],
  404: ["Not found", AppErrorName.NOT_FOUND],
  409: ["Conflict or duplicate", AppErrorName.CONFLICT],
  412: ["Preconditions not met", AppErrorName.PRECONDITIONS_NOT_MET],
  422: ["Unprocessable entity", AppErrorName.UNPROCESSABLE_ENTITY],
  502: ["Unknown server gateway error", AppErrorName.SERVER_GATEWAY],
  503: ["Unknown server gateway error", AppErrorName.SERVER_GATEWAY],
};

function checkStatus(status: number, extra: RequestDetails): void {
  if (status >= 200 && status < 300) {
    return;
  }
  const [message, name] =
    refusals[status] ??
    (status >= 500
      ? ["Unknown server error", AppErrorName.SERVER]
      : ["Server responded with an unknown error", AppErrorName.UNKNOWN]);
  throw new AppError(message, { name, extra });
}

/** Every failure comes out as an `AppError` that names its kind, or as the demand for a challenge. */
export async function request<Data = unknown>(
  url: string,
  options: RequestOptions,
): Promise<RequestResult<Data>> {
  const extra: RequestDetails = {
    httpRequestURL: url,
    httpRequestAccept: options.headers.Accept ?? null,
    httpResponseStatus: null,
    httpResponseBody: null,
    httpResponseContentType: null,
  };
  const { response, data } = await fetchDataWithTimeout(url, options).catch((failure: unknown) => {
    const error = failure instanceof Error ? failure : new Error(String(failure));
    if (error.name === "TolvikChallengeError") {
      throw error;
    }
    const { message, name } = describeFailure(error);
    throw new AppError(message, { name, error, extra });
  });
  extra.httpResponseStatus = response.status;
  extra.httpResponseBody = data;
  extra.httpResponseContentType = response.headers.get("content-type");
  checkStatus(response.status, extra);
  return { status: response.status, data: data as Data };
}
