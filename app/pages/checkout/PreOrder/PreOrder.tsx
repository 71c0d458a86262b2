import { alert } from 'app/components/dialog/alertDialog';
import { LoadError } from 'app/components/errors/LoadError';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import { SearchBar } from 'app/components/search/SearchBar';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { RequestError } from 'app/core/http/httpClient';
import { useBackHandler } from 'app/core/navigation/backHandlers';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PreviewQuery } from 'app/services/checkout';
import { useContext } from 'react';
import { View } from 'react-native';
import { AddressHeader } from './AddressHeader';
import { OrderSections } from './OrderSections';
import { StaffWatermark } from './StaffWatermark';
import { SubmitOrderBar } from './SubmitOrderBar';
import { SubmittedOrder } from './SubmittedOrder';
import { useEnsureOrderLoaded } from './useEnsureOrderLoaded';
import { useSaveChoicesToParams } from './useSaveChoicesToParams';

export interface Params extends PreviewQuery {
  /** The order is on its way, or has arrived. */
  isSent?: boolean;
}

/** The mall may not deliver to an address: another one can be chosen. */
const isRejected = (error: unknown) => error instanceof RequestError && error.isRejection;

/** The last step before an order is placed. */
export default function PreOrder({ navigation, params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const isOrderLoaded = useEnsureOrderLoaded(params);
  useSaveChoicesToParams(isOrderLoaded, params);
  const isPriced = useAppState(({ preorder }) => preorder.richSkusByShops.length > 0);
  const placed = useAppState(({ preorder }) => preorder.submission);
  const isStaffPurchase = useAppState(({ preorder }) => preorder.isLdapPurchase);
  const error = useAppState(({ preorder }) => preorder.failure);
  const hasAddress = useAppState(({ preorder }) => !!preorder.receiverInfo.id);
  const isSending = placed === 'sending';
  const outcome = isSending ? undefined : placed;
  const routeKey = useContext(RouteKeyContext);

  const leave = () => {
    if (outcome) return navigation.goBack();
    alert('确认离开下单？', '', [
      { text: '继续下单' },
      { text: '确定离开', type: 'warning', onPress: navigation.goBack },
    ]);
  };
  useBackHandler(leave);

  const submit = () => dispatch({ type: 'preorder/onSubmitOrder', params: { navigation, routeKey } });
  const loadDefaultAddress = () =>
    dispatch({ type: 'preorder/getPreOrder', routeParams: { ...params, receiverInfoId: undefined } });
  const address = <AddressHeader onAddressDeleted={loadDefaultAddress} />;

  const content = () => {
    if (!isOrderLoaded) return <DelayedSpinner />;
    if (outcome) return <SubmittedOrder placed={outcome} onPay={submit} />;
    if (!isPriced && !error) return <DelayedSpinner />;
    if (error) {
      return (
        <>
          {(hasAddress || isRejected(error)) && address}
          <LoadError error={error} onRetry={() => dispatch({ type: 'preorder/getPreOrder' })} />
        </>
      );
    }
    return (
      <>
        {/* What is being sent is what was seen: nothing more can be chosen. */}
        <View style={styles.content} collapsable={false} pointerEvents={isSending ? 'none' : 'auto'}>
          <OrderSections type={params.type}>{address}</OrderSections>
        </View>
        <SubmitOrderBar onSubmit={submit} />
        <OrderSpinner />
        {isStaffPurchase && <StaffWatermark />}
      </>
    );
  };

  return (
    <View style={styles.screen}>
      <SearchBar leftIcon="ic-back" centerText="订单确认" leftExecutionFunction={leave} />
      {content()}
    </View>
  );
}

/** It turns at each choice, and while the order is sent. The order around it stays as it is. */
const OrderSpinner = () => (
  <ActivityIndicator
    animating={useAppState(({ preorder }) => preorder.buttonLoading || preorder.submission === 'sending')}
  />
);

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { flex: 1 },
});
