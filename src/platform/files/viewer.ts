/** Types that a browser shows without running anything in them. A page or a drawing would run with the app's own rights. */
const harmless =
  /^(application\/pdf|text\/plain|image\/(png|jpeg|gif|webp|avif|bmp)|(audio|video)\/.+)(;.*)?$/;

const TIME_TO_LOAD = 60_000;

export function showInNewTab(content: Blob, name: string): void {
  const address = URL.createObjectURL(content);
  setTimeout(() => URL.revokeObjectURL(address), TIME_TO_LOAD);
  if (harmless.test(content.type)) {
    if (!window.open(address, "_blank")) {
      throw new Error("The browser did not open a tab for the file");
    }
    return;
  }
  const download = document.createElement("a");
  download.href = address;
  download.download = name;
  download.click();
}
