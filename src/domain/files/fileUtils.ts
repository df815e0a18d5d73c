/*
 * Tells whether a file's upload succeeded and reads name extensions; a name without a dot comes
 * back whole.
 */
import { FileUploadState } from "../constants";

export const FileUtils = {
  isFileUploaded: (file: { state?: FileUploadState } | null | undefined): boolean =>
    file?.state === FileUploadState.SUCCESS,

  /** The file name's extension. */
  getFileType: (fileName: string | null | undefined): string | undefined => fileName?.split(".").at(-1),
};
