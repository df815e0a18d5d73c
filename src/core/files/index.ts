export { DownloadFileErrorType, DownloadStatus, useDownloadFile } from "./download";
export { fs } from "./paths";
export { useOpenFile } from "./useOpenFile";
