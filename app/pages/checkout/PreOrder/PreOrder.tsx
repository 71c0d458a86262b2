import { alert } from 'app/components/dialog/alert';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { DelayedSpinner } from 'app/components/kit/DelayedSpinner';
import { LoadFailure } from 'app/components/LoadFailure';
import { SearchBar } from 'app/components/search/SearchBar';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { RequestError } from 'app/core/http/httpClient';
import { useNavigationBackHandle } from 'app/core/navigation/backHandlers';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PreviewQuery } from 'app/services/checkout';
import { useContext } from 'react';
import { View } from 'react-native';
import { AddressHeader } from './AddressHeader';
import { OrderBar } from './OrderBar';
import { OrderSections } from './OrderSections';
import { PlacedOrder } from './PlacedOrder';
import { StaffWatermark } from './StaffWatermark';
import { useKeptOrder } from './useKeptOrder';
import { useOwnOrder } from './useOwnOrder';

export interface Params extends PreviewQuery {
  /** The order is on its way, or has arrived. */
  isSent?: boolean;
}

/** The mall may not deliver to an address: another one can be chosen. */
const isRefused = (failure: unknown) => failure instanceof RequestError && failure.isRefusal;

/** The last step before an order is placed. */
export default function PreOrder({ navigation, params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const isOwn = useOwnOrder(params);
  useKeptOrder(isOwn, params);
  const isPriced = useAppState(({ preorder }) => preorder.richSkusByShops.length > 0);
  const placed = useAppState(({ preorder }) => preorder.placed);
  const isStaffPurchase = useAppState(({ preorder }) => preorder.isLdapPurchase);
  const failure = useAppState(({ preorder }) => preorder.failure);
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
  useNavigationBackHandle(leave);

  const submit = () => dispatch({ type: 'preorder/onSubmitOrder', params: { navigation, routeKey } });
  const toDefaultAddress = () =>
    dispatch({ type: 'preorder/getPreOrder', routeParams: { ...params, receiverInfoId: undefined } });
  const address = <AddressHeader onAddressGone={toDefaultAddress} />;

  const content = () => {
    if (!isOwn) return <DelayedSpinner />;
    if (outcome) return <PlacedOrder placed={outcome} onPay={submit} />;
    if (!isPriced && !failure) return <DelayedSpinner />;
    if (failure) {
      return (
        <>
          {(hasAddress || isRefused(failure)) && address}
          <LoadFailure failure={failure} onRetry={() => dispatch({ type: 'preorder/getPreOrder' })} />
        </>
      );
    }
    return (
      <>
        {/* What is being sent is what was seen: nothing more can be chosen. */}
        <View style={styles.content} collapsable={false} pointerEvents={isSending ? 'none' : 'auto'}>
          <OrderSections type={params.type}>{address}</OrderSections>
        </View>
        <OrderBar onSubmit={submit} />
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
    animating={useAppState(({ preorder }) => preorder.buttonLoading || preorder.placed === 'sending')}
  />
);

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  content: { flex: 1 },
});
