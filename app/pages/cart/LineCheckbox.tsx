import { IconCheckBox } from 'app/components/kit/IconCheckBox';
import { createStyles } from 'app/components/style/createStyles';
import { type Atom, useAtom } from 'app/core/atom';
import type { CartLine } from 'app/domain/cart';
import { getLineId, isOutOfStock, type Selection } from 'app/domain/cart/cartLines';

/** The selected cart lines. They are for deletion if `editable`, otherwise for checkout. */
export interface CartSelectionState {
  selected: Selection;
  editable: boolean;
}

interface LineCheckboxProps {
  line: CartLine;
  selectionState: Atom<CartSelectionState>;
  onSelect: (skuId: string) => unknown;
}

/**
 * Checkbox of a cart line. It subscribes to the selection itself, because rendering all rows after each tap is slow.
 */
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
