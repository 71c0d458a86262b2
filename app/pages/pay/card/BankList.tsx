import { Button } from 'app/components/kit/Button';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Iconfont } from 'app/components/kit/Iconfont';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { EmptyState } from 'app/components/list/EmptyState';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { channelConfig } from 'app/domain/payment/banks';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

/** Lists the banks whose cards can be used with an SMS code. */
export default function BankList() {
  const [typed, setTyped] = useState('');
  const [banks, setBanks] = useState(channelConfig);
  const type = (text: string) => {
    setTyped(text);
    if (!text) setBanks(channelConfig);
  };
  const search = () => setBanks(banks.filter(({ label }) => label.includes(typed)));
  return (
    <Screen headerTitle="支持银行">
      <View style={styles.search}>
        <View style={styles.field}>
          <Iconfont type="sousuokuang_sousuo-" size={14} />
          <ControlledTextInput
            value={typed}
            onChange={type}
            placeholder="请输入要查询的银行名称"
            returnKeyType="search"
            onSubmitEditing={search}
            style={styles.input}
          />
        </View>
        <Button type="primary" size="middleSmall" onClick={search}>
          搜索
        </Button>
      </View>
      <View style={[styles.row, styles.head]}>
        <Text style={[font.aside, styles.name]}>全国性银行</Text>
        <CardTypeColumn>
          <Text style={font.aside}>信用卡</Text>
        </CardTypeColumn>
        <CardTypeColumn>
          <Text style={font.aside}>储蓄卡</Text>
        </CardTypeColumn>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">
        {banks.map(({ value, label }) => (
          <View key={value} style={styles.row}>
            <Text style={styles.name}>{label}</Text>
            <CheckMark />
            <CheckMark />
          </View>
        ))}
        {banks.length === 0 && <EmptyState text="暂无数据" />}
      </ScrollView>
    </Screen>
  );
}

/** Table column for credit or debit cards. */
const CardTypeColumn = ({ children }: { children: ReactNode }) => <View style={styles.kind}>{children}</View>;

const CheckMark = () => (
  <CardTypeColumn>
    <Iconfont type="xuanzhong-" size={20} color={colors.accent} />
  </CardTypeColumn>
);

const styles = createStyles({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: space.md,
    backgroundColor: colors.white,
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: theme.button_height,
    paddingHorizontal: space.md,
    borderRadius: theme.button_height / 2,
    backgroundColor: colors.background,
  },
  input: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: space.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  head: { backgroundColor: colors.background },
  name: { flex: 1 },
  kind: { width: 72, alignItems: 'center' },
});
