import { ListEmpty } from 'app/components/list/ListEmpty';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

export interface PaymentPageProps {
  address: string;
  /** Hears wherever the page goes, and whether it could go back from there. */
  onAddress: (address: string, canGoBack: boolean) => void;
}

/** Shows the page of a payment provider. */
export function PaymentPage({ address, onAddress }: PaymentPageProps) {
  const view = useRef<WebView>(null);
  return (
    <WebView
      ref={view}
      source={{ uri: address }}
      onNavigationStateChange={({ url, canGoBack }) => onAddress(url, canGoBack)}
      mixedContentMode="always"
      scalesPageToFit={false}
      startInLoadingState
      renderError={() => (
        <View style={StyleSheet.absoluteFill}>
          <ListEmpty title="重新载入" onPress={() => view.current?.reload()} />
        </View>
      )}
    />
  );
}
