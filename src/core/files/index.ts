export {
  DownloadFileErrorType,
  type DownloadOptions,
  type DownloadResult,
  DownloadStatus,
  type FileDownload,
  useDownloadFile,
} from "./download";
export { fs } from "./paths";
export { type OpenFile, useOpenFile } from "./useOpenFile";
