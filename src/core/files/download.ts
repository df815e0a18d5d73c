import { useCallback, useRef, useState } from "react";
import { type Download, files } from "src/platform/files";
import { system } from "src/platform/system";
import { v4 as uuid } from "uuid";
import { ErrorTracker } from "../errors/errorTracker";
import { describeException } from "../errors/reporter";

export const DownloadStatus = { IDLE: 0, DOWNLOADING: 1, SUCCESS: 2, FAILED: 3 } as const;
export type DownloadStatus = (typeof DownloadStatus)[keyof typeof DownloadStatus];

export const DownloadFileErrorType = { NOT_SUPPORTED: 0, INVALID_REQUEST: 1, INTERNAL_ERROR: 2 } as const;
export type DownloadFileErrorType = (typeof DownloadFileErrorType)[keyof typeof DownloadFileErrorType];

interface DownloadOptions extends Omit<Download, "headers"> {
  /** Access token, sent along when the file needs one. */
  token?: string | null;
}

interface DownloadResult {
  status: DownloadStatus;
  error: DownloadFileErrorType | null;
}

const FIRST_ANDROID_WITH_DOWNLOADS = 21;

const failed = (error: DownloadFileErrorType): DownloadResult => ({ status: DownloadStatus.FAILED, error });

/**
 * Downloads under a name of its own and moves the file into place once it is whole: what lies at `toFile` is opened
 * without another look, so an error page or half a document must never get there.
 */
export async function downloadFile({ token, ...download }: DownloadOptions): Promise<DownloadResult> {
  if (system.isAndroid && Number(system.osVersion) < FIRST_ANDROID_WITH_DOWNLOADS) {
    return failed(DownloadFileErrorType.NOT_SUPPORTED);
  }
  const temporary = `${download.toFile}.${uuid()}.part`;
  try {
    const { status } = await files.download({
      ...download,
      toFile: temporary,
      ...(token ? { headers: { Authorization: `Bearer ${token}` } } : {}),
    });
    if (status === 200) {
      await files.move(temporary, download.toFile);
      return { status: DownloadStatus.SUCCESS, error: null };
    }
    await files.remove(temporary);
    return failed(DownloadFileErrorType.INVALID_REQUEST);
  } catch (error) {
    ErrorTracker.captureEvent({ exception: { values: describeException(error) } });
    // Nothing may have been written yet.
    await files.remove(temporary).catch(() => undefined);
    return failed(DownloadFileErrorType.INTERNAL_ERROR);
  }
}

interface FileDownload extends DownloadResult {
  downloadFile: () => Promise<DownloadResult>;
}

/** Downloads one file, once. Callers act on the result of `downloadFile`; the state shows it from the next render on. */
export function useDownloadFile(options: DownloadOptions): FileDownload {
  const [result, setResult] = useState<DownloadResult>({ status: DownloadStatus.IDLE, error: null });
  const latestOptions = useRef(options);
  latestOptions.current = options;
  // Two presses within one render must not start two downloads.
  const latestStatus = useRef<DownloadStatus>(DownloadStatus.IDLE);

  const update = useCallback((next: DownloadResult) => {
    latestStatus.current = next.status;
    setResult(next);
    return next;
  }, []);

  const start = useCallback(async () => {
    const status = latestStatus.current;
    if (status === DownloadStatus.DOWNLOADING || status === DownloadStatus.SUCCESS) {
      return { status, error: null };
    }
    update({ status: DownloadStatus.DOWNLOADING, error: null });
    return update(await downloadFile(latestOptions.current));
  }, [update]);

  return { ...result, downloadFile: start };
}
