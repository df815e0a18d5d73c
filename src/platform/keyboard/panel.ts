const ID = "device-keyboard";

/** Shows where the keyboard of the controls lies, so that what it covers can be seen. */
export function drawKeyboard(height: number): void {
  document.getElementById(ID)?.remove();
  if (height === 0) {
    return;
  }
  const panel = document.createElement("div");
  panel.id = ID;
  panel.ariaHidden = "true";
  Object.assign(panel.style, {
    position: "fixed",
    inset: "auto 0 0",
    height: `${height}px`,
    background: "repeating-linear-gradient(#8b919b 0 1px, #c5cad2 1px 54px)",
    zIndex: "2147483647",
  });
  document.documentElement.append(panel);
}
