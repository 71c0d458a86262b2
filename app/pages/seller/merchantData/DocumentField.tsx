import { inputStyles } from 'app/components/form/inputStyles';
import { isRequired } from 'app/components/form/rules';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { space } from 'app/components/style/theme';
import { View } from 'react-native';
import type { FieldProps } from './FormSection';
import type { DocumentRow } from './formRows';
import { ImageField } from './ImageField';
import { openTemplate } from './openTemplate';

/** Uploads the image of a document. For some documents there is a template. */
export const DocumentField = ({ form, editable, row }: FieldProps<DocumentRow>) => {
  const { id, label, rules, tip, template } = row;
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Text style={font.body}>
          {isRequired(rules) && <Text style={inputStyles.required}>*</Text>}
          {label}
        </Text>
        {template && (
          <TouchableOpacity hitSlop={space.md} onPress={() => openTemplate(template)}>
            <Text style={font.link}>查看模板</Text>
          </TouchableOpacity>
        )}
      </View>
      {tip !== undefined && (
        <Text numberOfLines={0} style={styles.tip}>
          {tip}
        </Text>
      )}
      <ImageField form={form} id={id} rules={rules} editable={editable} tip="添加照片" />
    </View>
  );
};

const styles = createStyles({
  block: { gap: space.sm, padding: space.md, ...getBorderStyle() },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  tip: { ...font.note, lineHeight: 18 },
});
