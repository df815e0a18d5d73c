export { DownloadProgressIcon } from "./DownloadProgressIcon";
export { useDownloadDocument } from "./useDownloadDocument";
