const CONTROL = "button, a, [role], [tabindex]";

const controlAt = (target: EventTarget | null) =>
  target instanceof Element ? target.closest(CONTROL) : null;

/**
 * A browser changes the screen at once, so the second half of a double press would land on whatever has taken the place of
 * the pressed control. Phones take no presses while a screen slides in. Answers how to stop watching.
 */
export function keepDoublePressesTogether(): () => void {
  let first: { control: Element | null; x: number; y: number } | undefined;
  const judge = (press: MouseEvent) => {
    const control = controlAt(press.target);
    if (press.detail !== 2 || !first) {
      first = { control, x: press.clientX, y: press.clientY };
    } else if (
      control !== first.control &&
      control === controlAt(document.elementFromPoint(first.x, first.y))
    ) {
      press.preventDefault();
      press.stopPropagation();
    }
  };
  window.addEventListener("click", judge, true);
  return () => window.removeEventListener("click", judge, true);
}
