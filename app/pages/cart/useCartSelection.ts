import { createAtom } from 'app/core/atom';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { clearStore, getStore } from 'app/core/storage/deviceStore';
import type { CartLine } from 'app/domain/cart';
import { getCanBuyItem, getLineId, type Selection } from 'app/domain/cart/cartLines';
import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import type { CartSelectionState } from './LineCheckbox';

const emptySelection: Selection = new Set();

const withToggled = (selection: Selection, id: string): Selection => {
  const next = new Set(selection);
  if (!next.delete(id)) next.add(id);
  return next;
};

/** Loads the variant that was last added to the cart. The cart selects it until the user deselects it. */
const loadLastAddedSku = async () => String(await getStore<string | number>('cartSelectedId'));
const clearLastAddedSku = () => clearStore('cartSelectedId');

/**
 * Stores which lines are selected, separately for checkout and for deletion. Resets both when the user returns to the
 * cart.
 */
export function useCartSelection(validLines: CartLine[]) {
  const [editable, setEditable] = useState(false);
  const [selectedToBuy, setSelectedToBuy] = useState(emptySelection);
  const [selectedToDelete, setSelectedToDelete] = useState(emptySelection);
  const isCovered = useIsCovered();

  const current = editable ? selectedToDelete : selectedToBuy;
  const setCurrent = editable ? setSelectedToDelete : setSelectedToBuy;
  const eligible = useMemo(
    () => (editable ? validLines : getCanBuyItem(validLines)).map(getLineId),
    [editable, validLines],
  );
  // Leave out lines that can't be bought any more.
  const selected: Selection = useMemo(
    () => new Set(eligible.filter((id) => current.has(id))),
    [eligible, current],
  );
  const [selectionState] = useState(() => createAtom<CartSelectionState>({ selected, editable }));
  useLayoutEffect(() => selectionState.set({ selected, editable }), [selectionState, selected, editable]);
  const isSelectedAll = eligible.length > 0 && selected.size === eligible.length;

  const clear = () => {
    setSelectedToBuy(emptySelection);
    setSelectedToDelete(emptySelection);
  };
  const endEditing = () => {
    setEditable(false);
    setSelectedToDelete(emptySelection);
  };
  // Reset while rendering, not in an effect: otherwise the previous selection would flash up.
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
    void loadLastAddedSku().then((id) => {
      const canBuy = getCanBuyItem(validLines).some((line) => getLineId(line) === id);
      if (canBuy) setSelectedToBuy((selection) => new Set(selection).add(id));
    });
  }, [isCovered, validLines]);

  const toggle = async (id: string) => {
    setCurrent((selection) => withToggled(selection, id));
    if (!editable && selected.has(id) && (await loadLastAddedSku()) === id) await clearLastAddedSku();
  };
  const toggleAll = () => {
    setCurrent(isSelectedAll ? emptySelection : new Set(eligible));
    if (!editable && isSelectedAll) void clearLastAddedSku();
  };
  /** Deselects all lines. Call it when the delivery region changes, because prices may differ there. */
  const reset = () => {
    clear();
    void clearLastAddedSku();
  };

  return {
    editable,
    setEditable,
    endEditing,
    selected,
    selectionState,
    isSelectedAll,
    reset,
    toggle,
    select: (id: string) => setCurrent((selection) => new Set(selection).add(id)),
    toggleAll,
  };
}
