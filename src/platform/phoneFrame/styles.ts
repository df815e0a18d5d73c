export const phoneFrameStyles = `
:root { color-scheme: light dark; }
body {
  display: grid;
  place-items: center;
  background: light-dark(#e9ecf1, #15171b);
  background-image: radial-gradient(circle at 50% 35%, light-dark(#f7f8fa, #23262c), transparent 70%);
}
#phone {
  box-sizing: content-box;
  width: 390px;
  height: min(844px, calc(100dvh - 48px));
  border: 10px solid light-dark(#1b1d21, #000);
  border-radius: 44px;
  background: light-dark(#fff, #1b1d21);
  box-shadow: 0 0 0 1px light-dark(#c9ced6, #3a3e46), 0 24px 60px rgb(15 20 30 / 0.28);
}
@media (max-width: 599px), (max-height: 499px) {
  #phone { width: 100%; height: 100dvh; border: 0; border-radius: 0; box-shadow: none; }
}
`;
