import { createAtom } from 'app/core/atom';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { clearStore, getStore } from 'app/core/storage/deviceStore';
import type { CartLine } from 'app/records/cart';
import { getCanBuyItem, idOf, type Selection } from 'app/records/cart/cartLines';
import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import type { Ticks } from './LineCheckbox';

const nothing: Selection = new Set();

const toggled = (selection: Selection, id: string): Selection => {
  const next = new Set(selection);
  if (!next.delete(id)) next.add(id);
  return next;
};

/** The item screen leaves word of what was added last, so that it arrives ticked: until it is unticked. */
const addedLast = async () => String(await getStore<string | number>('cartSelectedId'));
const forgetAdded = () => clearStore('cartSelectedId');

/** What is ticked for buying and, apart from it, for deleting. Whoever comes back to the cart starts afresh. */
export function useCartSelection(validLines: CartLine[]) {
  const [editable, setEditable] = useState(false);
  const [forBuying, setForBuying] = useState(nothing);
  const [forDeleting, setForDeleting] = useState(nothing);
  const isCovered = useIsCovered();

  const ticked = editable ? forDeleting : forBuying;
  const setTicked = editable ? setForDeleting : setForBuying;
  const eligible = useMemo(
    () => (editable ? validLines : getCanBuyItem(validLines)).map(idOf),
    [editable, validLines],
  );
  // A line that can't be bought any more is no longer ticked.
  const selected: Selection = useMemo(
    () => new Set(eligible.filter((id) => ticked.has(id))),
    [eligible, ticked],
  );
  const [ticks] = useState(() => createAtom<Ticks>({ selected, editable }));
  useLayoutEffect(() => ticks.set({ selected, editable }), [ticks, selected, editable]);
  const isSelectedAll = eligible.length > 0 && selected.size === eligible.length;

  const clear = () => {
    setForBuying(nothing);
    setForDeleting(nothing);
  };
  const endEditing = () => {
    setEditable(false);
    setForDeleting(nothing);
  };
  // Done on the way back, before anything is drawn: nobody sees the rows of a cart that was left.
  const [wasCovered, setWasCovered] = useState(isCovered);
  if (wasCovered !== isCovered) {
    setWasCovered(isCovered);
    if (wasCovered) {
      clear();
      setEditable(false);
    }
  }

  useEffect(() => {
    if (isCovered) return;
    void addedLast().then((id) => {
      const canBuy = getCanBuyItem(validLines).some((line) => idOf(line) === id);
      if (canBuy) setForBuying((selection) => new Set(selection).add(id));
    });
  }, [isCovered, validLines]);

  const toggle = async (id: string) => {
    setTicked((selection) => toggled(selection, id));
    if (!editable && selected.has(id) && (await addedLast()) === id) await forgetAdded();
  };
  const toggleAll = () => {
    setTicked(isSelectedAll ? nothing : new Set(eligible));
    if (!editable && isSelectedAll) void forgetAdded();
  };
  /** What was ticked for another region may cost something else there. */
  const startOver = () => {
    clear();
    void forgetAdded();
  };

  return {
    editable,
    setEditable,
    endEditing,
    selected,
    ticks,
    isSelectedAll,
    startOver,
    toggle,
    tick: (id: string) => setTicked((selection) => new Set(selection).add(id)),
    toggleAll,
  };
}
