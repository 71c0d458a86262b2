import { IconCheckBox } from 'app/components/kit/IconCheckBox';
import { createStyles } from 'app/components/style/createStyles';
import { type Atom, useAtom } from 'app/core/atom';
import type { CartLine } from 'app/domain/cart';
import { getLineId, isOutOfStock, type Selection } from 'app/domain/cart/cartLines';

/** What is ticked, and whether it is for deleting. */
export interface CartSelectionState {
  selected: Selection;
  editable: boolean;
}

interface LineCheckboxProps {
  line: CartLine;
  selectionState: Atom<CartSelectionState>;
  onSelect: (skuId: string) => unknown;
}

/** The box of a line. It follows what is ticked by itself: to draw all rows for it takes a phone long. */
export function LineCheckbox({ line, selectionState: { get, subscribe }, onSelect }: LineCheckboxProps) {
  const id = getLineId(line);
  const isSelected = useAtom({ subscribe, get: () => get().selected.has(id) });
  const isDisabled = useAtom({ subscribe, get: () => !get().editable && isOutOfStock(line) });
  return (
    <IconCheckBox
      checked={isSelected}
      isDisabled={isDisabled}
      onSelect={() => onSelect(id)}
      style={styles.check}
    />
  );
}

const styles = createStyles({ check: { height: 88, width: 24 } });
