/** Two presses further apart are both meant, whatever the system takes for a double press. */
const LONGEST_PAUSE = 400;
const CONTROL = "button, a, [role], [tabindex]";

const controlAt = (target: EventTarget | null) =>
  target instanceof Element ? target.closest(CONTROL) : null;

/**
 * A browser changes the screen at once, so the second half of a double press would land on whatever has taken the place of
 * the pressed control. Answers how to stop watching.
 */
export function keepDoublePressesTogether(): () => void {
  let first: { control: Element | null; x: number; y: number; time: number } | undefined;
  const isMisled = ({ detail, target, timeStamp }: MouseEvent) => {
    const control = controlAt(target);
    return (
      detail === 2 &&
      first !== undefined &&
      timeStamp - first.time < LONGEST_PAUSE &&
      control !== first.control &&
      first.control !== controlAt(document.elementFromPoint(first.x, first.y))
    );
  };
  const judge = (press: MouseEvent) => {
    if (isMisled(press)) {
      press.preventDefault();
      press.stopPropagation();
    } else if (press.type === "click" && press.detail !== 2) {
      first = { control: controlAt(press.target), x: press.clientX, y: press.clientY, time: press.timeStamp };
    }
  };
  // Pressing down would already select a word of the new screen.
  window.addEventListener("mousedown", judge, true);
  window.addEventListener("click", judge, true);
  return () => {
    window.removeEventListener("mousedown", judge, true);
    window.removeEventListener("click", judge, true);
  };
}
