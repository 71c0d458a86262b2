import { createAtom } from 'app/core/atom';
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

const modals = createAtom<readonly ModalRecord[]>([]);
const change = (update: (modals: readonly ModalRecord[]) => ModalRecord[]) =>
  modals.set(update(modals.get()));

/** What the `RNModal`s of all screens show. */
export const modalStack = {
  modals,
  /** Shows the modal or brings it up to date, in its place: a field that moves loses the keyboard. */
  showOrUpdate: (modal: ModalRecord) =>
    change((modals) =>
      modals.some(({ layer }) => layer === modal.layer)
        ? modals.map((other) => (other.layer === modal.layer ? modal : other))
        : [...modals, modal],
    ),
  /** Lets the modal fade as it was last seen. */
  fadeOut: (layer: Layer) =>
    change((modals) => modals.map((modal) => (modal.layer === layer ? { ...modal, visible: false } : modal))),
  remove: (layer: Layer) => change((modals) => modals.filter((modal) => modal.layer !== layer)),
};
