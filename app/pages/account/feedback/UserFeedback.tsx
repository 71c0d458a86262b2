import { inputStyles } from 'app/components/form/inputStyles';
import { LabeledFormRow } from 'app/components/form/LabeledFormRow';
import { required } from 'app/components/form/rules';
import { useField, useForm } from 'app/components/form/useForm';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { FullButton } from 'app/components/kit/FullButton';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { CommentText } from 'app/components/upload/CommentText';
import { MultiImagePicker } from 'app/components/upload/MultiImagePicker';
import { mobileRule } from 'app/core/regexRules';
import { useAppState, useLoading } from 'app/core/store/hooks';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CategoryRow } from './CategoryRow';
import { type FeedbackValues, useSendFeedback } from './useSendFeedback';

const MAX_PICTURES = 5;

/** Feedback form for problems and suggestions. */
export default function UserFeedback() {
  const categories = useAppState(({ feedback }) => feedback.categorys);
  const [selected, setSelected] = useState<string>();
  const [images, setImages] = useState<{ url: string }[]>([]);
  const category = selected ?? categories[0];
  const form = useForm<FeedbackValues>();
  const send = useSendFeedback({ category, images });
  const isSending = useLoading('feedback/submitFeedback');

  const context = useField(form, 'context', {
    rules: [{ validator: (text = '') => (text.trim() ? undefined : '反馈内容不能为空') }],
  });
  const mobile = useField(form, 'contactInfo', {
    rules: [required('请输入正确的手机号'), { pattern: mobileRule, message: '请输入正确的手机号' }],
  });
  return (
    <Screen headerTitle="意见反馈">
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.section}>
          <CategoryRow categories={categories} category={category} onChange={setSelected} />
          <View style={styles.content}>
            <CommentText
              value={context.value}
              onChangeText={context.setValue}
              placeholder="请输入您的宝贵意见和建议，我们会尽快改进哦~"
            />
            <MultiImagePicker
              images={images}
              maxLength={MAX_PICTURES}
              emptyTip="添加照片"
              onUpload={(url) => setImages((previous) => [...previous, { url }])}
              onDelete={(position) => setImages(images.filter((_, index) => index !== position))}
            />
          </View>
        </View>
        <View style={styles.section}>
          <LabeledFormRow name="手机号" pre="" leftClass={styles.label}>
            <ControlledTextInput
              value={mobile.value}
              onChange={mobile.setValue}
              keyboardType="phone-pad"
              placeholder="请输入您的手机号，方便我们感谢您"
              style={inputStyles.input}
            />
          </LabeledFormRow>
        </View>
        <FullButton isInset text="提交" onPress={() => form.submit(send)} />
      </ScrollView>
      <ActivityIndicator animating={isSending} />
    </Screen>
  );
}

const styles = createStyles({
  section: { marginBottom: 9, backgroundColor: colors.white },
  content: { gap: space.md, padding: space.md },
  label: { width: 74 },
});
