import { keyHandlers } from "src/kit";
import { forward } from "./useCarousel";

interface CarouselSteps {
  label?: string;
  /** Which photo is in sight. */
  position: string;
  move: (steps: number) => void;
}

/** Properties by which who can't swipe turns the photos. */
export const carouselControl = ({ label, move }: CarouselSteps): object => ({
  role: "group",
  "aria-label": label,
  tabIndex: 0,
  ...keyHandlers({ ArrowLeft: () => move(forward), ArrowRight: () => move(-forward) }),
});
