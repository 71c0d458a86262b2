type IsWanted = (value: unknown, index: number, list: unknown[]) => unknown;

const ofLists = {
  at(this: unknown[], index: number) {
    return this[index < 0 ? this.length + index : index];
  },
  findLastIndex(this: unknown[], isWanted: IsWanted) {
    let index = this.length - 1;
    while (index >= 0 && !isWanted(this[index], index, this)) index -= 1;
    return index;
  },
  findLast(this: unknown[], isWanted: IsWanted) {
    return this[this.findLastIndex(isWanted)];
  },
};

const ofObjects = {
  hasOwn: (owner: object, name: PropertyKey) => Reflect.getOwnPropertyDescriptor(owner, name) !== undefined,
};

const complete = (target: object, methods: object) => {
  for (const [name, value] of Object.entries(methods))
    if (!(name in target)) Object.defineProperty(target, name, { value, configurable: true, writable: true });
};

// What the app and its packages use, and neither an iPhone before iOS 15.4 nor a browser of 2021 has.
complete(Array.prototype, ofLists);
complete(Object, ofObjects);

/** Whoever closes the album without a choice says so by the next touch: older browsers don't tell. */
function noticeClosedAlbum({ target }: Event) {
  if (!(target instanceof HTMLInputElement) || target.type !== 'file') return;
  const close = () =>
    target.isConnected && !target.files?.length && target.dispatchEvent(new Event('cancel'));
  window.addEventListener('pointerdown', close, { capture: true, once: true });
}

// It came later than what is told, and to iPhones with the same version.
if (!('fromAsync' in Array)) window.addEventListener('click', noticeClosedAlbum, { capture: true });
