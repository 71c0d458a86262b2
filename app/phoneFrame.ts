import { extractUrlLogin } from 'app/core/http/urlLogin';

/** Browser windows of at least this width show the app in the frame of a phone. */
const MIN_FRAME_WIDTH_PX = 600;

const STYLE = `
  body { margin: 0; height: 100vh; height: 100dvh; display: flex; align-items: center; justify-content: center; background: #e9ecef; }
  .phone { display: flex; flex-direction: column; width: 390px; height: min(892px, 100% - 32px);
    overflow: hidden; border: 8px solid #1f2328; border-radius: 36px; background: #1f2328; }
  .phone iframe { flex: 1; border: 0; border-radius: 28px 28px 0 0; background: #fff; }
  .phone button { height: 48px; border: 0; background: none; color: #fff; cursor: pointer; }
  .phone button:active { opacity: 0.6; }
  @media (max-width: ${MIN_FRAME_WIDTH_PX - 1}px) {
    .phone { width: 100%; height: 100%; border: 0; border-radius: 0; }
    .phone iframe { border-radius: 0; }
    .phone button { display: none; }
  }
`;
const BACK_KEY =
  '<svg width="20" height="20"><path d="M15 3 5 10l10 7z" fill="none" stroke="currentColor" stroke-width="2" stroke-linejoin="round"/></svg>';

/** A phone in landscape has a wide window, but one side of its screen is still short. */
const isPhone = () => Math.min(window.screen.width, window.screen.height) < MIN_FRAME_WIDTH_PX;

export const needsPhoneFrame = () =>
  window.self === window.top && window.innerWidth >= MIN_FRAME_WIDTH_PX && !isPhone();

/**
 * Shows the app in an iframe of a phone's size. Inside it, the window has a phone's width, so layouts and dialogs fit.
 */
export function showPhoneFrame() {
  const style = document.createElement('style');
  style.textContent = STYLE;

  const screen = document.createElement('iframe');
  screen.src = window.location.href;
  extractUrlLogin();
  screen.title = document.title;

  const backKey = document.createElement('button');
  backKey.innerHTML = BACK_KEY;
  backKey.ariaLabel = '返回键';
  backKey.onclick = () => screen.contentWindow?.history.back();

  const phone = document.createElement('div');
  phone.className = 'phone';
  phone.append(screen, backKey);
  document.head.append(style);
  document.body.replaceChildren(phone);
}
