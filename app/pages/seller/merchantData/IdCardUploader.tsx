import { inputStyles } from 'app/components/form/inputStyles';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { images } from 'app/images';
import { View } from 'react-native';
import type { FieldProps } from './FormSection';
import { type IdCardRow, imageRules } from './formRows';
import { ImageField } from './ImageField';

const NOTE =
  '需本人有效二代身份证件，拍摄时请确保身份证边框完整、字体清晰、亮度均匀，否则将无法成功识别，姓名、身份证号码须与申请人所填信息一致。';

const sides = [
  { id: 'legalCredentialImageA', name: '身份证人像面', sample: images['user/sfz_z'] },
  { id: 'legalCredentialImageB', name: '身份证国徽面', sample: images['user/sfz_b'] },
] as const;

/**
 * Uploads both sides of an identity card. A missing side can be added even if the form is read-only, because old data
 * may lack it.
 */
export const IdCardUploader = ({ form, editable, row }: FieldProps<IdCardRow>) => (
  <View style={styles.block}>
    <Text style={font.body}>
      <Text style={inputStyles.required}>*</Text>
      {row.label}
    </Text>
    <Text numberOfLines={0} style={styles.note}>
      {NOTE}
    </Text>
    <View style={styles.sides}>
      {sides.map(({ id, name, sample }) => (
        <ImageField
          key={id}
          form={form}
          id={id}
          rules={imageRules(name)}
          editable={editable}
          tip={`上传${name}`}
          sample={sample}
        />
      ))}
    </View>
  </View>
);

const styles = createStyles({
  block: { gap: space.sm, padding: space.md },
  note: { ...font.note, lineHeight: 18 },
  sides: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: space.sm },
});
