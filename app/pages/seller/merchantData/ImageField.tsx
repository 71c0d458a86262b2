import type { FormState } from 'app/components/form/FormState';
import type { Rules } from 'app/components/form/rules';
import { useField } from 'app/components/form/useForm';
import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import type { ImageSource } from 'app/components/kit/Image';
import { colors } from 'app/components/style/theme';
import { MultiImagePicker } from 'app/components/upload/MultiImagePicker';
import { type ImageFieldName, type MerchantValues, toHttps } from './merchantValues';

interface ImageFieldProps {
  form: FormState<MerchantValues>;
  id: ImageFieldName;
  rules: Rules<MerchantValues>;
  editable: boolean;
  /** Shown on the empty field; says which image to upload. */
  tip: string;
  sample?: ImageSource;
}

/** An image field of a form. Tapping the image opens it full screen. */
export function ImageField({ form, id, rules, editable, tip, sample }: ImageFieldProps) {
  const { value, setValue } = useField(form, id, { rules });
  return (
    <MultiImagePicker
      images={value ? [{ url: value }] : []}
      maxLength={editable || sample ? 1 : 0}
      emptyTip={tip}
      sample={sample}
      disableDelete={!editable}
      onUpload={(url) => setValue(toHttps(url))}
      onDelete={() => setValue('')}
      onView={(url) => openImageViewer({ imageUrls: [url], backgroundColor: colors.mask })}
    />
  );
}
