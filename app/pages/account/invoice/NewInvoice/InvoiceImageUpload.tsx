import type { FormState } from 'app/components/form/FormState';
import { useField } from 'app/components/form/useForm';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { UploadImagePicker } from 'app/components/upload/UploadImagePicker';
import { images } from 'app/images/index';
import { View } from 'react-native';
import type { CompanyValues } from './invoiceForm';

/** Upload of the company's tax certificate, which is optional. */
export function InvoiceImageUpload({ form }: { form: FormState<CompanyValues> }) {
  const { value, setValue } = useField(form, 'taxCertificate');
  return (
    <View style={styles.box}>
      <Text style={font.body}>相关证件:{'\u2003'}</Text>
      <View style={styles.content}>
        <Text numberOfLines={0} style={font.note}>
          上传文件均需加盖公章，支持的图片格式为 jpg/png/bmp, 单个图片小于1M
        </Text>
        <View>
          <Image source={value ? { uri: value } : images['not-found']} style={styles.image} />
          <Text numberOfLines={2} style={styles.hint}>
            税务登记证或三证合一后的营业执照
          </Text>
          {!!value && (
            <TouchableOpacity
              style={styles.remove}
              hitSlop={space.md}
              onPress={() => setValue('')}
              accessibilityLabel="删除图片"
            >
              <Iconfont type="ic-close" size={16} color={colors.white} />
            </TouchableOpacity>
          )}
        </View>
        <UploadImagePicker style={styles.upload} onUploaded={setValue}>
          <Text style={font.link}>上传</Text>
        </UploadImagePicker>
      </View>
    </View>
  );
}

const SIZE = 130;

const styles = createStyles({
  box: { flexDirection: 'row', marginTop: space.sm, padding: space.md, backgroundColor: colors.white },
  content: { flex: 1, alignItems: 'flex-start', gap: space.sm },
  image: { width: SIZE, height: SIZE, borderRadius: theme.radius_sm },
  hint: {
    ...font.small,
    position: 'absolute',
    bottom: 0,
    width: SIZE,
    padding: space.xs,
    textAlign: 'center',
    color: colors.white,
    backgroundColor: colors.maskPale,
  },
  remove: {
    position: 'absolute',
    top: space.xs,
    right: space.xs,
    padding: space.xs,
    borderRadius: 12,
    backgroundColor: colors.maskPale,
  },
  upload: {
    width: SIZE,
    paddingVertical: space.sm,
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: theme.radius_sm,
    borderColor: colors.accent,
  },
});
