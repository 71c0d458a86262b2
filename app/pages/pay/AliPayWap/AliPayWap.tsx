import { NavBar } from 'app/components/kit/NavBar';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { isOwnWebsite } from 'app/core/http/baseUrl';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useRef } from 'react';
import { View } from 'react-native';
import { leaveToOrders } from '../leaveToOrders';
import { PaymentPage } from './PaymentPage';

export interface Params {
  /** URL of the payment page. */
  source: string;
  title?: string;
}

/**
 * Payment on a web page. When it is done, the page redirects to our website, and the app opens the order list instead.
 */
export default function AliPayWap({ navigation, params }: ScreenProps<Params>) {
  const hasMovedOn = useRef(false);
  const leave = () => navigation.dispatch(leaveToOrders('all'));
  const handleUrlChange = (url: string, canGoBack: boolean) => {
    hasMovedOn.current ||= canGoBack;
    if (isOwnWebsite(url)) void leave();
  };
  return (
    <View style={styles.screen}>
      <NavBar onLeftClick={() => (hasMovedOn.current ? leave() : navigation.goBack())}>
        {params.title ?? '支付宝'}
      </NavBar>
      <PaymentPage url={params.source} onUrlChange={handleUrlChange} />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.white } });
