import { createAtom } from 'app/core/atom';
import type { ReactNode } from 'react';
import type { Layer } from './layers';

export interface ModalRecord {
  layer: Layer;
  /** Key of the route that the modal belongs to. The modal is visible only while that screen is. */
  routeKey: string;
  content: ReactNode;
  animationType: 'none' | 'fade' | 'slide';
  visible: boolean;
}

const modals = createAtom<readonly ModalRecord[]>([]);
const change = (update: (modals: readonly ModalRecord[]) => ModalRecord[]) =>
  modals.set(update(modals.get()));

/** The open `RNModal`s of all screens. */
export const modalStack = {
  modals,
  /**
   * Adds the modal, or updates it without changing its position in the list, because a text field that is moved loses
   * the keyboard.
   */
  showOrUpdate: (modal: ModalRecord) =>
    change((modals) =>
      modals.some(({ layer }) => layer === modal.layer)
        ? modals.map((other) => (other.layer === modal.layer ? modal : other))
        : [...modals, modal],
    ),
  /** Fades the modal out with its last content. */
  fadeOut: (layer: Layer) =>
    change((modals) => modals.map((modal) => (modal.layer === layer ? { ...modal, visible: false } : modal))),
  remove: (layer: Layer) => change((modals) => modals.filter((modal) => modal.layer !== layer)),
};
