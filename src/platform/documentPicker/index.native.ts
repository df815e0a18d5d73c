import { getDocumentAsync } from "expo-document-picker";
import { DeviceError } from "../deviceError.ts";
import { DOCUMENT_PICKER_CANCELLED, type DocumentPicker } from "./types.ts";

export * from "./types.ts";

export const documentPicker: DocumentPicker = {
  async pick({ types }) {
    const { assets } = await getDocumentAsync({
      type: [...types],
      multiple: false,
      copyToCacheDirectory: true,
    });
    const [file] = assets ?? [];
    if (!file) {
      throw new DeviceError(DOCUMENT_PICKER_CANCELLED);
    }
    return {
      name: file.name,
      size: file.size ?? null,
      type: file.mimeType ?? "",
      uri: file.uri,
      fileCopyUri: file.uri,
    };
  },
};
