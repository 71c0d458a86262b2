import type { ReactNode } from 'react';
import type { Layer } from './layers';

export interface ModalRecord {
  layer: Layer;
  /** The route that the modal belongs to; it is seen together with that. */
  routeKey: string;
  content: ReactNode;
  animationType: 'none' | 'fade' | 'slide';
  visible: boolean;
}

let modals: readonly ModalRecord[] = [];
const listeners = new Set<() => void>();

function set(next: readonly ModalRecord[]) {
  modals = next;
  for (const listener of [...listeners]) listener();
}

/** What the `RNModal`s of all screens show. */
export const modalStack = {
  getState: () => modals,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  /** Shows the modal or brings it up to date, in its place: a field that moves loses the keyboard. */
  put(modal: ModalRecord) {
    const isOpen = modals.some(({ layer }) => layer === modal.layer);
    set(isOpen ? modals.map((other) => (other.layer === modal.layer ? modal : other)) : [...modals, modal]);
  },
  /** Lets the modal fade as it was last seen. */
  fadeOut: (layer: Layer) =>
    set(modals.map((modal) => (modal.layer === layer ? { ...modal, visible: false } : modal))),
  remove: (layer: Layer) => set(modals.filter((modal) => modal.layer !== layer)),
};
