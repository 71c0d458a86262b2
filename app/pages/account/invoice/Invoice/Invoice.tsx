import { confirmChange } from 'app/components/dialog/confirmChange';
import { IsolateErrors } from 'app/components/errors/IsolateErrors';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { Button } from 'app/components/kit/Button';
import { FullButton } from 'app/components/kit/FullButton';
import { ScrollView } from 'app/components/kit/ScrollView';
import { EmptyState } from 'app/components/list/EmptyState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { SearchBar } from 'app/components/search/SearchBar';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { type Id, sameId } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch, useLoading } from 'app/core/store/hooks';
import type { InvoiceTitle } from 'app/domain/invoice';
import { sortDefaultFirst } from 'app/domain/sortDefaultFirst';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { SavedRecordActions } from '../../SavedRecordActions';
import { InvoiceCard } from './InvoiceCard';
import { useSelectedInvoiceTitle } from './useSelectedInvoiceTitle';

export interface Params {
  /** Set if the user selects a title for an order. */
  forSelect?: 'PreOrder';
  /** The order's current title. */
  invoiceId?: Id;
  /** The shop that the title is for, because each shop of an order issues its own invoice. */
  shopId?: Id;
}

/** The user's invoice titles. An order also selects its title here. */
export default function Invoice({ navigation, params }: ScreenProps<Params>) {
  const { forSelect } = params;
  const dispatch = useDispatch();
  const [isEditing, setEditing] = useState(!forSelect);
  const loading = useStoreRequest({ type: 'invoice/getInvoiceList' }, ({ invoice }) => invoice.invoiceList);
  const titles = useMemo(() => sortDefaultFirst(loading.data), [loading.data]);
  const { selectedId, choose } = useSelectedInvoiceTitle(params, titles);
  const isChanging = useLoading('invoice/delInvoice', 'invoice/setDefaultInvoice');

  const add = () => navigation.navigate('NewInvoice', { forSelect });
  const confirmDelete = (id: Id) =>
    confirmChange({
      content: '确定删除该发票?',
      submit: () => dispatch({ type: 'invoice/delInvoice', payload: { id } }),
      reload: (isDeleted) => isDeleted || loading.refetch(),
    });
  const operationsOf = ({ id, isDefault }: InvoiceTitle) =>
    isDefault ? (
      <SavedRecordActions isChecked checkboxLabel="默认开票信息" />
    ) : (
      <SavedRecordActions
        isChecked={false}
        checkboxLabel="设为默认"
        onCheck={() => dispatch({ type: 'invoice/setDefaultInvoice', payload: { id } })}
        onDelete={() => confirmDelete(id)}
      />
    );

  return (
    <View style={styles.screen}>
      <SearchBar
        leftIcon="ic-back"
        leftExecutionFunction={navigation.goBack}
        centerText={forSelect ? '选择开票信息' : '发票管理'}
        rightSvgTxt={forSelect && (isEditing ? '完成' : '管理')}
        rightExecutionFunction={() => setEditing(!isEditing)}
      />
      <AsyncContent
        {...loading}
        data={titles}
        empty={
          <EmptyState icon="kongyemianFapiaoguanli" text="您还没有发票信息呢，快去填写吧~">
            <Button type="ghost" size="middleSmall" onClick={add}>
              新建开票信息
            </Button>
          </EmptyState>
        }
      >
        {() => (
          <>
            <ScrollView style={styles.list}>
              <IsolateErrors>
                {titles.map((title) => (
                  <InvoiceCard
                    key={title.id}
                    invoice={title}
                    selection={isEditing ? undefined : { isSelected: sameId(title.id, selectedId) }}
                    onSelect={forSelect && (() => choose(title))}
                  >
                    {isEditing && operationsOf(title)}
                  </InvoiceCard>
                ))}
              </IsolateErrors>
            </ScrollView>
            <FullButton text="新增开票信息" onPress={add} />
          </>
        )}
      </AsyncContent>
      <ActivityIndicator animating={isChanging} />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  list: { flex: 1 },
});
