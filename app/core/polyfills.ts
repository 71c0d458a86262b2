type Predicate = (value: unknown, index: number, list: unknown[]) => unknown;

const arrayMethods = {
  at(this: unknown[], index: number) {
    return this[index < 0 ? this.length + index : index];
  },
  findLastIndex(this: unknown[], predicate: Predicate) {
    let index = this.length - 1;
    while (index >= 0 && !predicate(this[index], index, this)) index -= 1;
    return index;
  },
  findLast(this: unknown[], predicate: Predicate) {
    return this[this.findLastIndex(predicate)];
  },
};

const objectMethods = {
  hasOwn: (owner: object, name: PropertyKey) => Reflect.getOwnPropertyDescriptor(owner, name) !== undefined,
};

const polyfill = (target: object, methods: object) => {
  for (const [name, value] of Object.entries(methods))
    if (!(name in target)) Object.defineProperty(target, name, { value, configurable: true, writable: true });
};

// Polyfills for what the app and its packages use. iPhones before iOS 15.4 and browsers from 2021 lack these methods.
polyfill(Array.prototype, arrayMethods);
polyfill(Object, objectMethods);

/** Older browsers don't fire `cancel` when the user closes the file picker, so we fire it on the next touch. */
function detectCancelledPicker({ target }: Event) {
  if (!(target instanceof HTMLInputElement) || target.type !== 'file') return;
  const fireCancel = () =>
    target.isConnected && !target.files?.length && target.dispatchEvent(new Event('cancel'));
  window.addEventListener('pointerdown', fireCancel, { capture: true, once: true });
}

// Support for `cancel` can't be detected. Browsers with `Array.fromAsync` have it, because they got `cancel` earlier or
// in the same version.
if (!('fromAsync' in Array)) window.addEventListener('click', detectCancelledPicker, { capture: true });
