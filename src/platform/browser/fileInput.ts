/** Opens the browser's file dialog. Answers null when the person closes it. */
export function askForFiles(options: { accept: string; multiple: boolean }): Promise<File[] | null> {
  return new Promise((resolve) => {
    const input = document.createElement("input");
    input.type = "file";
    input.accept = options.accept;
    input.multiple = options.multiple;
    input.hidden = true;
    const answer = (files: File[]) => {
      input.remove();
      resolve(files.length > 0 ? files : null);
    };
    input.addEventListener("change", () => answer([...(input.files ?? [])]));
    input.addEventListener("cancel", () => answer([]));
    // Safari forgets an input that is not in the page.
    document.body.append(input);
    input.click();
  });
}
