import type { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { AntdImagePicker } from 'app/components/upload/AntdImagePicker';
import type { RealNameValues } from 'app/domain/wallet/realName';
import { images } from 'app/images';
import { View } from 'react-native';

const NOTE =
  '为帮助广大会员快速及时缴纳个税，需上传身份证照片，请注意以下事项：需法人有效二代身份证件，拍摄时请确保身份证边框完整、字体清晰、亮度均匀，否则将无法成功识别。姓名、身份证号码须与申请人所填信息一致。';

const sides = [
  { id: 'frontend', name: '身份证人像面', sample: images['user/sfz_z'] },
  { id: 'backend', name: '身份证国徽面', sample: images['user/sfz_b'] },
] as const;

interface IdCardPhotosProps {
  control: AntdFormControl<RealNameValues>;
  isEditable: boolean;
}

/** Photos of both sides of the identity card. */
export function IdCardPhotos({ control, isEditable }: IdCardPhotosProps) {
  const getPhotos = () => control.formData.idCardPhotos;
  const updatePhotos = (change: Partial<RealNameValues['idCardPhotos']>) =>
    control.setFieldValue('idCardPhotos', { ...getPhotos(), ...change });
  return (
    <View style={styles.block}>
      <Text>上传身份证</Text>
      {isEditable && (
        <Text numberOfLines={0} style={styles.note}>
          {NOTE}
        </Text>
      )}
      <View style={styles.sides}>
        {sides.map(({ id, name, sample }) => (
          <AntdImagePicker
            key={id}
            backgroundImage={getPhotos()[id] || undefined}
            defaultImage={sample}
            title={isEditable ? `上传${name}` : name}
            disabled={!isEditable}
            onUploaded={(url) => updatePhotos({ [id]: url })}
            onRemoved={() => updatePhotos({ [id]: '' })}
            onPreview={() => sides.map((side) => getPhotos()[side.id] || undefined)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = createStyles({
  block: {
    gap: space.sm,
    marginTop: space.sm,
    paddingVertical: space.lg,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  note: { ...font.note, lineHeight: 18 },
  sides: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: space.sm },
});
