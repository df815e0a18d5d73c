import { LOAD_FONT_FACES, TYPEFACE } from "../fonts/index.ts";

/** Offers the site's player interface and plays a short drawn film in a loop. */
export const PLAYER_SCRIPT = `(() => {
  ${LOAD_FONT_FACES}
  const LENGTH = 20;
  const INVALID_ID = 2;

  const paint = (canvas, seconds) => {
    const pen = canvas.getContext("2d");
    const { width, height } = canvas;
    const turn = (seconds / LENGTH) * 2 * Math.PI;
    const sky = pen.createLinearGradient(0, 0, 0, height);
    sky.addColorStop(0, "hsl(" + (210 + 25 * Math.sin(turn)) + " 60% 45%)");
    sky.addColorStop(1, "hsl(30 80% 75%)");
    pen.fillStyle = sky;
    pen.fillRect(0, 0, width, height);
    pen.fillStyle = "#ffe9a8";
    pen.beginPath();
    pen.arc(width * (0.5 - 0.35 * Math.cos(turn)), height * (0.5 - 0.25 * Math.sin(turn)), height / 12, 0, 7);
    pen.fill();
    ["#5b7f95", "#3f6479", "#274a5c"].forEach((colour, layer) => {
      pen.fillStyle = colour;
      pen.beginPath();
      pen.moveTo(0, height);
      for (let x = 0; x < width + 8; x += 8) {
        const wave = Math.sin((x + seconds * 12 * (layer + 1)) / (60 - layer * 12)) + Math.sin(x / 23 + layer);
        pen.lineTo(x, height * (0.6 + layer * 0.12) + wave * height * 0.03);
      }
      pen.lineTo(width + 8, height);
      pen.fill();
    });
  };

  class Player {
    constructor(target, { height, width, videoId, playerVars = {}, events = {} }) {
      const place = typeof target === "string" ? document.getElementById(target) : target;
      if (!/^[\\w-]{11}$/.test(videoId)) {
        setTimeout(() => events.onError?.({ target: this, data: INVALID_ID }));
        return;
      }
      const canvas = document.createElement("canvas");
      canvas.width = Number(width);
      canvas.height = Number(height);
      canvas.style.cssText = "display:block;width:100%;height:100%";
      const bar = document.createElement("div");
      bar.style.cssText = "position:absolute;left:0;right:0;bottom:0;display:flex;align-items:center;gap:12px;padding:8px 12px;background:linear-gradient(transparent,#000a);color:white;font:14px ${TYPEFACE.replaceAll('"', "'")}";
      const button = document.createElement("button");
      button.type = "button";
      button.style.cssText = "width:44px;height:44px;border:0;background:none;color:inherit;font-size:20px";
      const time = document.createElement("span");
      bar.append(button, time);
      place.replaceChildren(canvas, bar);

      let seconds = 0;
      let last = null;
      let playing = Boolean(playerVars.autoplay);
      const clock = (value) => "0:" + String(Math.floor(value)).padStart(2, "0");
      const show = () => {
        paint(canvas, seconds);
        time.textContent = clock(seconds) + " / " + clock(LENGTH);
        button.textContent = playing ? "❚❚" : "▶";
        button.setAttribute("aria-label", playing ? "Pause" : "Play");
      };
      const advance = (now) => {
        if (!playing) return;
        seconds = (seconds + (last === null ? 0 : (now - last) / 1000)) % LENGTH;
        last = now;
        show();
        requestAnimationFrame(advance);
      };
      button.addEventListener("click", () => {
        playing = !playing;
        last = null;
        show();
        requestAnimationFrame(advance);
      });
      show();
      requestAnimationFrame(advance);
      events.onReady?.({ target: this });
    }
  }

  window.YT = { Player };
  window.onYouTubeIframeAPIReady?.();
})();
`;
