import { Svg, type SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { Social } from 'app/components/thirdPartyApps/Social';
import { saveToAlbum } from 'app/core/device/album';
import { canSaveFiles } from 'app/core/edition';
import { Animated, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const HEIGHT = 136;

interface Action {
  name: string;
  icon: SvgType;
  run: (image: string) => unknown;
}

interface PosterActionsProps {
  /** The finished poster, a PNG as Base64. The buttons are disabled until it is set. */
  image?: string;
  /** Animated value that shows the panel at 1 and hides it at 0. */
  panelProgress: Animated.Value;
  /** Called after the poster was shared or saved. */
  onDone: () => void;
}

/** The panel below a poster, with buttons to share and save it. */
export function PosterActions({ image, panelProgress, onDone }: PosterActionsProps) {
  // Returns no promise, because the other app may never respond, and the button would stay disabled.
  const share = (platformType: '1' | '2') => (imgBase64: string) =>
    void Social.shareImg({ platformType, imgBase64 }).then(({ success }) => {
      if (!success) return Toast.fail('分享失败');
      Toast.info('分享成功');
      onDone();
    });
  const save = async (base64: string) => {
    if (!canSaveFiles) return Toast.info('请长按海报保存');
    try {
      if (!(await saveToAlbum(base64, '用户海报.png'))) return Toast.info('保存失败，请确认打开写入存储权限');
    } catch (error) {
      console.log('save poster', error);
      return Toast.info('保存失败');
    }
    Toast.info('保存成功');
    onDone();
  };
  const apps: Action[] = [
    { name: '微信', icon: 'weixinx-', run: share('1') },
    { name: '朋友圈', icon: 'pengyouquanx-', run: share('2') },
  ];
  const actions: Action[] = [
    ...(Social.canShareImages ? apps : []),
    { name: '保存海报', icon: 'download_poster', run: save },
  ];
  const { bottom } = useSafeAreaInsets();
  const height = HEIGHT + bottom;
  const translateY = panelProgress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Animated.View
      style={[
        styles.panel,
        { height, paddingBottom: bottom, opacity: panelProgress, transform: [{ translateY }] },
      ]}
    >
      <Text style={font.aside}>分享海报给好友吧</Text>
      <View style={styles.actions}>
        {actions.map(({ name, icon, run }) => (
          <TouchableOpacity
            key={name}
            style={[styles.action, !image && styles.waiting]}
            disabled={!image}
            onPress={() => image && run(image)}
          >
            <Svg type={icon} width={40} height={40} />
            <Text style={font.small}>{name}</Text>
          </TouchableOpacity>
        ))}
      </View>
    </Animated.View>
  );
}

const styles = createStyles({
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: colors.white,
  },
  actions: { flexDirection: 'row', gap: 38 },
  action: { alignItems: 'center', gap: 6, minWidth: 56 },
  waiting: { opacity: 0.4 },
});
