const SCHEME = "file://";
const SHORT_SCHEME = "file:/";

export const fs = {
  dropExtension: (name: string): string => (name.includes(".") ? name.slice(0, name.lastIndexOf(".")) : name),

  getFileNameByPath: (path: string): string => path.slice(path.lastIndexOf("/") + 1),

  getPathByURI: (uri: string): string => (uri.startsWith(SCHEME) ? uri.slice(SCHEME.length) : uri),

  getURIByPath(path: string): string {
    if (path.startsWith(SCHEME)) {
      return path;
    }
    return SCHEME + (path.startsWith(SHORT_SCHEME) ? path.slice(SHORT_SCHEME.length) : path);
  },

  isLocalURI: (text: string): boolean => text.startsWith(SCHEME),
};
