import { FullButton } from 'app/components/kit/FullButton';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { Navigation } from 'app/core/navigation/navigation';
import { getStore } from 'app/core/storage/deviceStore';
import { images } from 'app/images';
import type { AfterLoginOptions } from 'app/pages/auth/login/LoginInner/useAfterLogin';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface LoginGuideProps extends AfterLoginOptions {
  navigation: Navigation;
  onClose: () => void;
  /** Called before the guide opens another screen. */
  popUpHide?: () => void;
}

/** The first step of the login: a full-screen image with buttons to log in and to register. */
export function LoginGuide({ navigation, onClose, popUpHide, ...afterLoginOptions }: LoginGuideProps) {
  const { top, bottom } = useSafeAreaInsets();
  const image = useBackgroundImage();
  const hideAndOpen = (open: () => Promise<boolean>) => () => {
    popUpHide?.();
    return open();
  };
  return (
    <View style={styles.guide}>
      <Image
        source={image ? { uri: image } : images['login-bg']}
        resizeMode="cover"
        isNoDefault
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.bar, { marginTop: top + 13 }]}>
        <TouchableOpacity style={styles.close} hitSlop={space.sm} onPress={onClose} accessibilityLabel="关闭">
          <Iconfont type="ic-close" size={16} color={colors.ink} />
        </TouchableOpacity>
        <Image source={images.quorvel} isNoDefault style={styles.logo} />
      </View>
      <View style={[styles.buttons, { paddingBottom: bottom + 36 }]}>
        <FullButton
          text="登录"
          style={styles.button}
          onPress={hideAndOpen(() => navigation.navigate('LoginInner', afterLoginOptions))}
        />
        <FullButton
          text="注册"
          style={[styles.button, styles.register]}
          textStyle={styles.registerText}
          onPress={hideAndOpen(() => navigation.navigate('Register'))}
        />
      </View>
    </View>
  );
}

/** Returns the URL of the image that operators have set, or an empty string. */
function useBackgroundImage() {
  const [image, setImage] = useState('');
  useEffect(() => {
    void getStore('loginGuideImgStore').then(setImage);
  }, []);
  return image;
}

const styles = createStyles({
  guide: { flex: 1, justifyContent: 'space-between', backgroundColor: colors.white },
  bar: { height: 44, alignItems: 'center', justifyContent: 'center' },
  close: {
    position: 'absolute',
    left: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  logo: { width: 192, height: 30 },
  buttons: { gap: 10, paddingHorizontal: 36 },
  button: { borderRadius: theme.radius_xs },
  register: { borderWidth: 1, borderColor: colors.accent, backgroundColor: colors.white },
  registerText: { color: colors.accent },
});
