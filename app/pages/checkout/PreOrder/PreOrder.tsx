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
  /**
   * Whether the order is being submitted or has been placed. Kept in the params, so that a reload can't submit it
   * twice.
   */
  isSent?: boolean;
}

/**
 * Whether the server rejected the order. If so, show the address, because the shop doesn't deliver everywhere, and
 * another one may help.
 */
const isRejected = (error: unknown) => error instanceof RequestError && error.isRejection;

/** The checkout: the buyer reviews the order, selects options and places it. */
export default function PreOrder({ navigation, params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const isOrderLoaded = useEnsureOrderLoaded(params);
  useSaveChoicesToParams(isOrderLoaded, params);
  const isPriced = useAppState(({ preorder }) => preorder.richSkusByShops.length > 0);
  const submission = useAppState(({ preorder }) => preorder.submission);
  const isStaffPurchase = useAppState(({ preorder }) => preorder.isLdapPurchase);
  const error = useAppState(({ preorder }) => preorder.failure);
  const hasAddress = useAppState(({ preorder }) => !!preorder.receiverInfo.id);
  const isSending = submission === 'sending';
  const result = isSending ? undefined : submission;
  const routeKey = useContext(RouteKeyContext);

  const leave = () => {
    if (result) return navigation.goBack();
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
    if (result) return <SubmittedOrder result={result} onPay={submit} />;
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
        {/* Block touches while the order is being submitted, so that the buyer gets exactly what is on the screen. */}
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

/**
 * Shown while prices are recalculated or the order is submitted. A component of its own, so that the order isn't
 * rendered again.
 */
const OrderSpinner = () => (
  <ActivityIndicator
    animating={useAppState(({ preorder }) => preorder.buttonLoading || preorder.submission === 'sending')}
  />
);

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { flex: 1 },
});
