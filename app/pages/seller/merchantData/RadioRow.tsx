import { LabeledFormRow } from 'app/components/form/LabeledFormRow';
import { Checkbox } from 'app/components/kit/Checkbox';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';

interface RadioRowProps<Type> {
  label: string;
  types: readonly (readonly [name: string, type: Type])[];
  type: Type;
  /** If omitted, the row is read-only. */
  onChange?: (type: Type) => void;
}

/** A form row for choosing one of two types. */
export const RadioRow = <Type extends number>({ label, types, type, onChange }: RadioRowProps<Type>) => (
  <LabeledFormRow name={label} style={styles.row} rightClass={styles.types}>
    {types.map(([name, one]) => (
      <Checkbox
        key={name}
        checked={one === type}
        disabled={!onChange}
        onChange={() => one !== type && onChange?.(one)}
      >
        {name}
      </Checkbox>
    ))}
  </LabeledFormRow>
);

const styles = createStyles({
  row: { backgroundColor: colors.white },
  types: {
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: space.lg,
    rowGap: space.sm,
    paddingVertical: space.sm,
  },
});
