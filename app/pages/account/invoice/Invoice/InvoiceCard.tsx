import { IconCheckBox } from 'app/components/kit/IconCheckBox';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { sameId } from 'app/core/id';
import { type InvoiceDetail, type InvoiceTitle, InvoiceType, TitleType } from 'app/domain/invoice';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface InvoiceCardProps {
  invoice: InvoiceTitle;
  /** Adds a checkbox and the "默认发票" tag. Omit it while the user manages the titles. */
  selection?: { isSelected: boolean };
  onSelect?: () => unknown;
  children?: ReactNode;
}

const EM_SPACE = '\u2003';

const vatRows: [string, keyof InvoiceDetail][] = [
  ['公司名称', 'companyName'],
  [`税${EM_SPACE}${EM_SPACE}号`, 'taxRegisterNo'],
  ['注册地址', 'registerAddress'],
  ['注册电话', 'registerPhone'],
  ['开户银行', 'registerBank'],
  ['开户银行账号', 'bankAccount'],
];

const getElectronicRows = (title: string, detail: Partial<InvoiceDetail>) => [
  ['发票抬头', title],
  ...(sameId(detail.titleType, TitleType.company) ? [['发票税号', detail.taxRegisterNo]] : []),
  ['发票内容', '商品明细'],
];

/** An invoice title with its details. */
export function InvoiceCard({ invoice, selection, onSelect, children }: InvoiceCardProps) {
  const { title, isDefault } = invoice;
  const detail: Partial<InvoiceDetail> = invoice.detail ?? {};
  const isVat = sameId(detail.type, InvoiceType.vat);
  const rows = isVat
    ? vatRows.map(([name, field]) => [name, detail[field]])
    : getElectronicRows(title, detail);
  return (
    <View style={styles.card}>
      <OptionalTouchable style={styles.top} onPress={onSelect}>
        <View style={styles.kind}>
          {selection && <IconCheckBox checked={selection.isSelected} onSelect={onSelect} />}
          <Text style={font.title}>{isVat ? '增值税发票' : '电子发票'}</Text>
          {selection && isDefault && <Text style={styles.tag}>默认发票</Text>}
        </View>
        {rows.map(([name, value]) => (
          <View key={name} style={styles.row}>
            <Text style={[font.aside, isVat && styles.vatName]}>{name}:</Text>
            <Text allowFontScaling numberOfLines={isVat ? 0 : 1} style={styles.value}>
              {value}
            </Text>
          </View>
        ))}
      </OptionalTouchable>
      {children}
    </View>
  );
}

const styles = createStyles({
  card: { marginTop: space.sm, paddingHorizontal: space.md, backgroundColor: colors.white },
  top: { gap: space.xs, paddingVertical: space.md },
  kind: { flexDirection: 'row', alignItems: 'center', gap: space.sm, marginBottom: space.xs },
  tag: { ...font.small, marginLeft: 'auto', color: colors.accent },
  row: { flexDirection: 'row', gap: space.md },
  /** Fits the longest label, so that all values are aligned. */
  vatName: { minWidth: 90 },
  value: { ...font.body, flex: 1 },
});
