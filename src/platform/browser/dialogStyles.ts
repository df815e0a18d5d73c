export const dialogStyles = `
.device-dialog {
  color-scheme: light dark;
  --surface: light-dark(#fff, #24262b);
  --text: light-dark(#1c1e22, #f1f2f4);
  --quiet: light-dark(#5b6069, #a9aeb8);
  --line: light-dark(#e6e8ec, #383b42);
  --accent: light-dark(#1d5fd1, #8db7ff);
  --danger: light-dark(#c62828, #ff8a80);
  box-sizing: border-box;
  border: 0;
  padding: 0;
  overflow: hidden auto;
  background: var(--surface);
  color: var(--text);
  font: 400 16px/1.45 system-ui, sans-serif;
  box-shadow: 0 12px 40px rgb(0 0 0 / 0.28);
}
.device-dialog::backdrop { background: rgb(10 12 16 / 0.5); }
.device-dialog-box { width: min(320px, calc(100% - 48px)); max-height: calc(100% - 48px); margin: auto; border-radius: 16px; }
.device-dialog-sheet {
  width: 100%; max-width: 480px; max-height: calc(100% - 48px); margin: auto auto 0;
  border-radius: 16px 16px 0 0; padding-bottom: env(safe-area-inset-bottom);
}
.device-dialog-text { padding: 22px 24px 6px; }
.device-dialog-text svg { display: block; margin: 0 auto 10px; color: var(--accent); }
.device-dialog-text h2 { margin: 0; font-size: 18px; font-weight: 600; line-height: 1.35; text-align: start; }
.device-dialog-text p { margin: 6px 0 0; color: var(--quiet); font-size: 15px; text-align: start; white-space: pre-line; overflow-wrap: anywhere; }
.device-dialog-text svg ~ * { text-align: center; }
.device-dialog-sheet > img { display: block; max-width: calc(100% - 48px); height: 120px; margin: 14px 24px 4px; border-radius: 10px; }
.device-dialog-actions { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; padding: 10px 12px 12px; }
.device-dialog button, .device-dialog select { font: inherit; min-height: 44px; }
.device-dialog button {
  padding: 8px 14px; border: 0; border-radius: 10px; background: none; color: var(--accent);
  font-weight: 600; font-size: 15px; cursor: pointer;
}
.device-dialog button:hover { background: color-mix(in srgb, currentColor 9%, transparent); }
.device-dialog button:focus-visible, .device-dialog select:focus-visible { outline: 2px solid var(--accent); outline-offset: -2px; }
.device-dialog button[data-emphasis="destructive"] { color: var(--danger); }
.device-dialog-sheet .device-dialog-actions { flex-direction: column; gap: 0; padding: 8px 0; }
.device-dialog-sheet button { min-height: 52px; padding: 8px 24px; border-radius: 0; text-align: start; font-weight: 500; font-size: 16px; }
.device-dialog-sheet button:not([data-emphasis="destructive"]) { color: var(--text); }
.device-dialog-sheet button[data-apart] { border-top: 1px solid var(--line); color: var(--quiet); }
.device-dialog-full {
  width: 100%; height: 100%; max-width: none; max-height: none; margin: 0; overflow: hidden;
  background: #000; color: #fff; --accent: #fff;
}
.device-dialog-full[open] { display: flex; flex-direction: column; }
.device-dialog-full video { flex: 1; min-height: 0; width: 100%; object-fit: cover; }
.device-dialog-full footer {
  position: relative; z-index: 1; background: #000; accent-color: #fff; color-scheme: dark;
  display: grid; grid-template-columns: 1fr auto 1fr; align-items: center; gap: 12px;
  padding: 16px 16px calc(16px + env(safe-area-inset-bottom));
}
.device-dialog-full footer > :first-child { justify-self: start; }
.device-dialog-full footer > :nth-child(3) { justify-self: end; }
.device-dialog .device-shutter {
  width: 64px; height: 64px; padding: 0; border: 5px solid #000; border-radius: 50%; background: #fff; outline: 3px solid #fff; outline-offset: 0;
}
.device-dialog .device-shutter:hover { background: #e4e6ea; }
.device-dialog .device-shutter:focus-visible { outline: 4px solid #8db7ff; outline-offset: 2px; }
.device-dialog .device-shutter:disabled { opacity: 0.4; }
.device-crop-frame {
  position: relative; width: 300px; height: 300px; margin: auto; direction: ltr; touch-action: none; cursor: move;
  border-radius: 50%; box-shadow: 0 0 0 2px #fff, 0 0 0 100vmax rgb(0 0 0 / 0.6);
}
.device-crop-frame img { position: absolute; left: 0; top: 0; z-index: -1; max-width: none; transform-origin: 0 0; user-select: none; }
.device-settings { display: grid; gap: 2px; padding: 10px 24px 0; }
.device-settings label { display: flex; align-items: center; justify-content: space-between; gap: 12px; min-height: 48px; }
.device-settings select {
  max-width: 160px; padding: 0 8px; border: 1px solid var(--line); border-radius: 8px; background: var(--surface); color: var(--text); font-size: 15px;
}
@media (prefers-reduced-motion: no-preference) {
  .device-dialog[open]:not(.device-dialog-full) { animation: device-dialog-in 160ms ease-out; }
  .device-dialog-sheet[open] { animation-name: device-sheet-in; }
  @keyframes device-dialog-in { from { opacity: 0; transform: scale(0.96); } }
  @keyframes device-sheet-in { from { transform: translateY(40%); opacity: 0; } }
}
`;
