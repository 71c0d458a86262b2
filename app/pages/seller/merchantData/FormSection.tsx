import type { FormState } from 'app/components/form/FormState';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BankField } from './BankField';
import { DocumentField } from './DocumentField';
import type { Row } from './formRows';
import { IdCardUploader } from './IdCardUploader';
import type { MerchantValues } from './merchantValues';
import { RegionField } from './RegionField';
import { TextField } from './TextField';

export interface FieldProps<RowType> {
  form: FormState<MerchantValues>;
  /** If false, the field is read-only. */
  editable: boolean;
  row: RowType;
}

interface FormSectionProps extends Omit<FieldProps<Row>, 'row'> {
  title: string;
  rows: readonly Row[];
  /** Shown above the rows. */
  children?: ReactNode;
}

/** A section of the form with its title. */
export const FormSection = ({ title, rows, children, ...form }: FormSectionProps) => (
  <>
    <SectionTitle title={title} />
    <View style={styles.rows}>
      {children}
      {rows.map((row) => (
        <Field key={row.kind === 'idCard' ? row.kind : row.id} {...form} row={row} />
      ))}
    </View>
  </>
);

export const SectionTitle = ({ title }: { title: string }) => <Text style={styles.title}>{title}</Text>;

function Field({ row, ...form }: FieldProps<Row>) {
  switch (row.kind) {
    case 'text':
      return <TextField {...form} row={row} />;
    case 'bank':
      return <BankField {...form} row={row} />;
    case 'region':
      return <RegionField {...form} row={row} />;
    case 'document':
      return <DocumentField {...form} row={row} />;
    case 'idCard':
      return <IdCardUploader {...form} row={row} />;
  }
}

const styles = createStyles({
  title: { ...font.aside, paddingHorizontal: space.md, paddingTop: space.lg, paddingBottom: space.sm },
  rows: { backgroundColor: colors.white },
});
