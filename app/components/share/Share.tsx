import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import type { PosterSubject } from 'app/components/poster/loadPoster';
import { showPoster } from 'app/components/poster/showPoster';
import { colors } from 'app/components/style/theme';
import { Social } from 'app/components/thirdPartyApps/Social';
import { delEmptyKeys } from 'app/core/delEmptyKeys';
import { formatCdn } from 'app/core/imageUrl';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { isEmployee } from 'app/domain/person/roles';
import type { ShareMessage } from 'app/models/share';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

const IMAGE_SIZE = 80;

interface ShareProps {
  /** The message to share. Missing fields are taken from the app's default message. */
  shareData: Partial<ShareMessage> & Pick<PosterSubject['shareData'], 'page' | 'scene'>;
  /** Asks guests to log in first. */
  mustLogin?: boolean;
  /** Called on every press, before anything else. */
  onPress?: () => void;
  /** The item to show on the poster. */
  itemProps?: { item?: PosterSubject['item'] };
  params?: PosterSubject['params'];
  positionStyle?: StyleProp<ViewStyle>;
  iconfontType?: IconfontType;
  iconfontStyle?: StyleProp<TextStyle>;
  /** Replaces the icon. */
  children?: ReactNode;
}

/** The share button in a header. Employees and shop owners can also create a poster. */
export function Share({
  shareData,
  mustLogin = false,
  onPress,
  itemProps,
  params,
  positionStyle,
  iconfontType = 'ic-share-pdp',
  iconfontStyle,
  children,
}: ShareProps) {
  const navigation = useNavigation();
  const defaultMessage = useAppState(({ share }) => share.defaultShareMessage);
  const dispatch = useDispatch();
  const { loginInfo, userInfo } = useAppState(({ user }) => user);

  const share = async () => {
    onPress?.();
    if (mustLogin && !(await dispatch({ type: 'user/checkLogin' }))) {
      return navigation.navigate('Login', { operation: 'goBack' });
    }
    const { title, desc = '', link = '', imgUrl = '' } = { ...defaultMessage, ...delEmptyKeys(shareData) };
    const o2oShopId = loginInfo.extra?.o2oShopId || loginInfo.extra?.o2oShopIdRelation;
    const hasPoster = !!o2oShopId || (isEmployee(loginInfo.extra) && !!userInfo.id);
    const { success, message } = await Social.share({
      title,
      content: desc,
      image: formatCdn(imgUrl, IMAGE_SIZE, IMAGE_SIZE, 100, 'jpeg'),
      url: link,
      ...(hasPoster && { showPoster: true }),
    });
    if (!success) return Toast.fail('分享失败');
    if (message === 'handled') return;
    if (message !== 'createPoster') return Toast.info('分享成功');
    return showPoster({
      userInfo,
      loginInfo,
      o2oShopId,
      params,
      item: itemProps?.item,
      shareData: { url: link, page: shareData.page, scene: shareData.scene },
    });
  };

  // Don't return the promise, because the other app may never respond, and the button would stay disabled. If the login
  // check fails, the user has already seen a message.
  return (
    <TouchableOpacity hitSlop={12} onPress={() => void share().catch(() => {})} accessibilityLabel="分享">
      <View style={positionStyle}>
        {children ?? <Iconfont type={iconfontType} size={20} color={colors.ink} style={iconfontStyle} />}
      </View>
    </TouchableOpacity>
  );
}
