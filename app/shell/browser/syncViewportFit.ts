/**
 * Held sideways, an iPhone has its notch at a side, where layouts leave no room: there the browser keeps the page off it.
 * Upright the page covers the whole screen, and keeps the room that it needs below.
 */
export function syncViewportFit() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
  const landscape = window.matchMedia('(orientation: landscape)');
  const updateViewport = () => {
    if (!viewport) return;
    viewport.content = viewport.content.replace(/fit=\w+/, landscape.matches ? 'fit=auto' : 'fit=cover');
  };
  landscape.addEventListener('change', updateViewport);
  updateViewport();
}
