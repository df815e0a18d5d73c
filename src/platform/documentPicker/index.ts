import { askForFiles } from "../browser/fileInput.ts";
import { saveInCache } from "../browser/savedFiles.ts";
import { DeviceError } from "../deviceError.ts";
import { DOCUMENT_PICKER_CANCELLED, type DocumentPicker } from "./types.ts";

export * from "./types.ts";

export const documentPicker: DocumentPicker = {
  fetchesDocuments: false,
  async pick({ types }) {
    const [file] = (await askForFiles({ accept: types.join(","), multiple: false })) ?? [];
    if (!file) {
      throw new DeviceError(DOCUMENT_PICKER_CANCELLED);
    }
    const extension = file.name.includes(".") ? file.name.slice(file.name.lastIndexOf(".") + 1) : "bin";
    const fileCopyUri = await saveInCache(file, extension);
    return { name: file.name, size: file.size, type: file.type, uri: fileCopyUri, fileCopyUri };
  },
};
