import { UIManager } from "react-native";

type OnMeasured = (x: number, y: number, width: number, height: number, left: number, top: number) => void;

interface Corner {
  left: number;
  top: number;
}

/** The corner on the page. Unlike a bounding box, it stays while the element or one around it is moved by an animation. */
function findCorner(element: HTMLElement): Corner {
  const corner = { left: element.offsetLeft - window.scrollX, top: element.offsetTop - window.scrollY };
  for (let outer = element.offsetParent; outer instanceof HTMLElement; outer = outer.offsetParent) {
    corner.left += outer.offsetLeft + outer.clientLeft - outer.scrollLeft;
    corner.top += outer.offsetTop + outer.clientTop - outer.scrollTop;
  }
  return corner;
}

function readLayout(element: HTMLElement): Parameters<OnMeasured> {
  const { left, top } = findCorner(element);
  const parent = element.parentElement ? findCorner(element.parentElement) : { left: 0, top: 0 };
  return [left - parent.left, top - parent.top, element.offsetWidth, element.offsetHeight, left, top];
}

let asked: { element: HTMLElement; onMeasured: OnMeasured }[] = [];

function answerAll(): void {
  const connected = asked.filter(({ element }) => element.isConnected);
  asked = [];
  const layouts = connected.map(({ element }) => readLayout(element));
  connected.forEach(({ onMeasured }, index) => {
    onMeasured(...(layouts[index] as Parameters<OnMeasured>));
  });
}

/**
 * Lets the toolkit measure all elements of a screen at once. One by one, each answer changes the screen, and the browser has
 * to lay it out anew for the next.
 */
export function measureTogether(): void {
  Object.assign(UIManager, {
    measure(element: HTMLElement | null, onMeasured: OnMeasured) {
      if (!element) {
        return;
      }
      if (asked.length === 0) {
        setTimeout(answerAll);
      }
      asked.push({ element, onMeasured });
    },
  });
}
