import { createFooter, createFullScreenButton, openFullScreen } from "../browser/fullScreen.ts";
import { drawToJpeg } from "../browser/pictures.ts";
import { systemTexts } from "../browser/texts.ts";
import { type Cut, cutOut, moveCut, startCut, zoomCut } from "./cut.ts";

const FRAME = 300;
const LARGEST_SIDE = 1600;

function showCut(picture: HTMLImageElement, cut: Cut): void {
  const scale = FRAME / cut.side;
  picture.style.width = `${cut.picture.width * scale}px`;
  picture.style.transform = `translate(${-cut.x * scale}px, ${-cut.y * scale}px)`;
}

/** The person moves and enlarges the picture under a round frame. Answers the square around it, null when called off. */
export async function cropInCircle(content: Blob): Promise<Blob | null> {
  const texts = systemTexts();
  const bitmap = await createImageBitmap(content);
  let cut = startCut(bitmap);

  const frame = document.createElement("div");
  frame.className = "device-crop-frame";
  const picture = document.createElement("img");
  picture.src = URL.createObjectURL(content);
  picture.alt = texts.movePicture;
  picture.draggable = false;
  frame.append(picture);
  const zoom = document.createElement("input");
  Object.assign(zoom, { type: "range", min: "1", max: "4", step: "0.05", value: "1" });
  zoom.setAttribute("aria-label", texts.zoom);

  const change = (next: Cut) => {
    cut = next;
    showCut(picture, cut);
  };
  change(cut);
  zoom.addEventListener("input", () => change(zoomCut(cut, Number(zoom.value))));
  let last = { clientX: 0, clientY: 0 };
  frame.addEventListener("pointerdown", (event) => {
    frame.setPointerCapture(event.pointerId);
    last = event;
  });
  frame.addEventListener("pointermove", (event) => {
    if (event.buttons > 0) {
      const scale = cut.side / FRAME;
      change(moveCut(cut, (last.clientX - event.clientX) * scale, (last.clientY - event.clientY) * scale));
      last = event;
    }
  });

  const isChosen = await new Promise<boolean>((resolve) => {
    const end = (chosen: boolean) => () => {
      close();
      resolve(chosen);
    };
    const footer = createFooter(
      createFullScreenButton(texts.cancel, end(false)),
      zoom,
      createFullScreenButton(texts.choose, end(true)),
    );
    const close = openFullScreen(texts.movePicture, [frame, footer], () => resolve(false));
  });
  URL.revokeObjectURL(picture.src);
  const side = Math.min(LARGEST_SIDE, Math.round(cut.side));
  const result = isChosen
    ? await drawToJpeg(await cutOut(bitmap, cut), { width: side, height: side }, 1)
    : null;
  bitmap.close();
  return result;
}
