/**
 * Lets the page extend below the notch and the home indicator of an iPhone only in portrait. In landscape the notch is
 * on one side, where our layouts have no padding, so the browser has to keep the page clear of it.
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
