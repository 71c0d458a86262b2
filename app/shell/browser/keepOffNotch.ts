/**
 * Held sideways, an iPhone has its notch at a side, where layouts leave no room: there the browser keeps the page off it.
 * Upright the page covers the whole screen, and keeps the room that it needs below.
 */
export function keepOffNotch() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
  const sideways = window.matchMedia('(orientation: landscape)');
  const turn = () => {
    if (!viewport) return;
    viewport.content = viewport.content.replace(/fit=\w+/, sideways.matches ? 'fit=auto' : 'fit=cover');
  };
  sideways.addEventListener('change', turn);
  turn();
}
