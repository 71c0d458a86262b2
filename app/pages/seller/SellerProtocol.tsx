import { ScrollView } from 'app/components/kit/ScrollView';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { WebView } from 'app/components/kit/WebView';
import { openUrl } from 'app/components/links/openUrl';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { O2OShopAgreement } from 'app/domain/merchant';
import { needsShopData } from 'app/domain/person/roles';
import { View } from 'react-native';
import { CheckBadge } from './CheckBadge';
import { useLeaveOrLogOut } from './useLeaveOrLogOut';

export interface Params {
  /** Shows buttons for accepting or declining the agreement. Without accepting it, owners can't use the app. */
  showBottomBtn?: boolean | 'true';
}

/** The agreement for the owners of partner shops. */
export default function SellerProtocol({ params: { showBottomBtn = false } }: ScreenProps<Params>) {
  const leave = useLeaveOrLogOut();
  const request = useActionRequest({ type: 'seller/getO2OProtocol' });
  return (
    <Screen
      isWhite
      rightButton={<Svg type="yaocenlogo" width={140} height={22} />}
      onGoBack={showBottomBtn ? () => leave() : undefined}
    >
      <View style={styles.content}>
        <AsyncContent {...request}>{(agreement) => <AgreementText {...agreement} />}</AsyncContent>
      </View>
      {showBottomBtn && <Consent id={request.data?.id} onRefuse={() => leave()} />}
    </Screen>
  );
}

/** Opens links in the browser, even those to our own website, because the app may have no screen for them. */
const openLink = (href: string) => /^(https?|tel):/i.test(href) && openUrl(href);

const AgreementText = ({ agreementName, effectiveAt, abstractText = '', contentText }: O2OShopAgreement) => (
  <ScrollView scrollsChildToFocus={false} contentContainerStyle={styles.text}>
    <Text numberOfLines={0} style={font.title}>
      {agreementName || '曜岑线上专卖店商家入驻协议'}
    </Text>
    <Text style={font.aside}>生效日期：{formatDate(effectiveAt, 'Y年M月D日')}</Text>
    <Text numberOfLines={60} style={styles.summary}>
      修订摘要：{abstractText}
    </Text>
    <Text style={font.heading}>协议正文：</Text>
    {!!contentText && <WebView Html={contentText} css={CONTENT_CSS} onLink={openLink} />}
  </ScrollView>
);

/** The user can accept only after the agreement has loaded. */
function Consent({ id, onRefuse }: { id?: Id; onRefuse: () => unknown }) {
  const accept = useAcceptAgreement();
  return (
    <View style={styles.bar}>
      <TouchableOpacity style={styles.button} onPress={onRefuse}>
        <Text style={font.title}>不同意</Text>
      </TouchableOpacity>
      <TouchableOpacity
        style={[styles.button, styles.accept, id === undefined && styles.off]}
        disabled={id === undefined}
        onPress={() => id !== undefined && accept(id)}
      >
        <CheckBadge />
        <Text style={styles.acceptText}>我已阅读同意协议</Text>
      </TouchableOpacity>
    </View>
  );
}

/** Returns a function that accepts the agreement. If the shop's data is incomplete, its form opens next. */
function useAcceptAgreement() {
  const { navigate } = useNavigation();
  const dispatch = useDispatch();
  const extra = useAppState(({ user }) => user.loginInfo.extra) ?? {};
  return async (id: Id) => {
    if (!(await dispatch({ type: 'seller/agreeO2OProtocol', id }))) return undefined;
    const { o2oShopId } = extra;
    if (o2oShopId && needsShopData(extra)) return navigate('InformationMaintenance', { o2oShopId });
    // Load the rest of the account, which had to wait for the agreement.
    dispatch({ type: 'user/loadAccountContext' });
    return navigate('Home');
  };
}

const CONTENT_CSS = 'p { margin: 0; }';
const BAR_HEIGHT = 50;

const styles = createStyles({
  content: { flex: 1 },
  text: { gap: space.sm, padding: space.md },
  summary: { ...font.body, lineHeight: 22 },
  bar: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: colors.line },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    height: BAR_HEIGHT,
  },
  accept: { flex: 1.5, backgroundColor: colors.accent },
  off: { opacity: 0.4 },
  acceptText: { ...font.title, color: colors.white },
});
