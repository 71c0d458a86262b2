import { Button } from 'app/components/kit/Button';
import { ListItem } from 'app/components/kit/ListItem';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { openUrl } from 'app/components/links/openUrl';
import { EmptyState } from 'app/components/list/EmptyState';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { InvoiceQueryResult } from 'app/domain/invoice';
import type { ReactNode } from 'react';
import { View } from 'react-native';

type IssuedInvoice = NonNullable<InvoiceQueryResult['invoices']>[number];

const isWebUrl = (url: string | undefined) => /^https?:\/\//i.test(url ?? '');

export interface Params {
  orderId: string;
  /**
   * The response itself: this screen can't request it again after a page reload, because a captcha is valid only once.
   */
  queryRst: InvoiceQueryResult;
}

/** Lists the invoices that were issued for an order. */
export default function InvoiceQueryRst({ navigation, params }: ScreenProps<Params>) {
  const { invoices = [], errMsg } = params.queryRst;
  return (
    <Screen headerTitle="开票信息">
      {invoices.length > 0 ? (
        <ScrollView>
          <Section title="订单信息">
            <ListItem extra={params.orderId}>订单号:</ListItem>
          </Section>
          {invoices.map((invoice, index) => (
            <InvoiceSection
              key={invoice.invoiceCode}
              invoice={invoice}
              number={invoices.length > 1 ? index + 1 : undefined}
            />
          ))}
        </ScrollView>
      ) : (
        <EmptyState
          icon="kongyemianFapiaochaxun"
          text={errMsg || '抱歉未查询到该订单发票信息，请联系在线客服'}
        >
          <Button type="ghost" size="middleSmall" onClick={navigation.goBack}>
            返回发票查询
          </Button>
        </EmptyState>
      )}
    </Screen>
  );
}

const InvoiceSection = ({ invoice, number = '' }: { invoice: IssuedInvoice; number?: number | '' }) => (
  <Section title={`发票信息 ${number}`}>
    <ListItem extra="电子发票">发票类型:</ListItem>
    <ListItem extra={invoice.invoiceCode}>发票号:</ListItem>
    <Button
      type="ghost"
      size="middle"
      style={styles.open}
      onClick={() => (isWebUrl(invoice.url) ? openUrl(invoice.url) : undefined)}
    >
      查看发票信息
    </Button>
  </Section>
);

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

const styles = createStyles({
  section: { marginTop: space.sm, backgroundColor: colors.white },
  title: { ...font.heading, padding: space.md },
  open: { margin: space.md },
});
