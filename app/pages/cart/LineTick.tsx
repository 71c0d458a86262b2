import { IconCheckBox } from 'app/components/IconCheckBox';
import { createStyles } from 'app/components/style/createStyles';
import { type Cell, useCell } from 'app/core/cell';
import type { CartLine } from 'app/records/cart';
import { idOf, isOutOfStock, type Selection } from 'app/records/cart/cartLines';

/** What is ticked, and whether it is for deleting. */
export interface Ticks {
  selected: Selection;
  editable: boolean;
}

interface LineTickProps {
  line: CartLine;
  ticks: Cell<Ticks>;
  onSelect: (skuId: string) => unknown;
}

/** The box of a line. It follows what is ticked by itself: to draw all rows for it takes a phone long. */
export function LineTick({ line, ticks: { get, subscribe }, onSelect }: LineTickProps) {
  const id = idOf(line);
  const isSelected = useCell({ subscribe, get: () => get().selected.has(id) });
  const isDisabled = useCell({ subscribe, get: () => !get().editable && isOutOfStock(line) });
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
