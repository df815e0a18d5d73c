/** Keeps a text for later starts. The site's pages may have filled the storage, which must not end this one. */
export function keepText(key: string, text: string): void {
  try {
    localStorage.setItem(key, text);
  } catch {
    // What the text says then lasts as long as the page.
  }
}
