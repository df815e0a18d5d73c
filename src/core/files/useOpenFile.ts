import { useCallback, useEffect, useState } from "react";
import { files } from "src/platform/files";

interface OpenFile {
  fileExists: boolean;
  /** Shows the file in the device's viewer; does nothing when there is no such file. */
  openFile: () => Promise<void>;
}

export function useOpenFile(path: string): OpenFile {
  const [fileExists, setFileExists] = useState(false);

  const check = useCallback(async () => {
    const exists = await files.exists(path).catch(() => false);
    setFileExists(exists);
    return exists;
  }, [path]);

  useEffect(() => {
    void check();
  }, [check]);

  const openFile = useCallback(async () => {
    if (await check()) {
      await files.open(path);
    }
  }, [check, path]);

  return { fileExists, openFile };
}
