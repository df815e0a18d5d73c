export { DownloadProgressIcon, type DownloadProgressIconProps } from "./DownloadProgressIcon";
export { type DocumentDownload, type DocumentReference, useDownloadDocument } from "./useDownloadDocument";
