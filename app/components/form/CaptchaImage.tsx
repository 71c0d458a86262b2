import { Iconfont } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useEffect, useRef } from 'react';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

const COMPANY = 2;

export interface CaptchaImageProps {
  /** The image, as Base64 or as a data URL. */
  imgCode?: string;
  /** 2 loads the images for company accounts, by calling `companyCaptcha`. */
  type?: typeof COMPANY;
  /** Loads a new image. */
  getCaptcha?: () => unknown;
  companyCaptcha?: () => unknown;
  /** Loads the first image automatically. By default true. */
  autoFetch?: boolean;
  style?: StyleProp<ViewStyle>;
  imgStyle?: StyleProp<ImageStyle>;
}

/** A captcha: an image with letters that the user has to type. Tapping it loads another one. */
export function CaptchaImage({
  imgCode,
  type,
  getCaptcha,
  companyCaptcha,
  autoFetch = true,
  style,
  imgStyle,
}: CaptchaImageProps) {
  const fetchImage = type === COMPANY ? companyCaptcha : getCaptcha;
  const fetchFirst = useRef(autoFetch ? fetchImage : undefined);
  useEffect(() => {
    Promise.resolve(fetchFirst.current?.()).catch(() => {});
  }, []);

  return (
    <TouchableOpacity
      style={[styles.frame, style]}
      onPress={fetchImage}
      accessibilityLabel="换一张图形验证码"
    >
      {imgCode ? (
        <Image
          source={{ uri: toImageUri(imgCode), notCdn: true }}
          resizeMode="stretch"
          isNoDefault
          style={[styles.image, imgStyle]}
        />
      ) : (
        <Iconfont type="ic-turnright" size={16} color={colors.inkFaint} />
      )}
    </TouchableOpacity>
  );
}

const toImageUri = (imgCode: string) =>
  imgCode.includes('data:image') ? imgCode : `data:image/jpeg;base64,${imgCode}`;

const styles = createStyles({
  frame: {
    width: 80,
    height: 36,
    marginRight: space.md,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.background,
  },
  image: { width: 80, height: 36 },
});
