import type { FormState } from 'app/components/form/FormState';
import type { Rules } from 'app/components/form/rules';
import { useField } from 'app/components/form/useForm';
import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import type { ImageSource } from 'app/components/kit/Image';
import { colors } from 'app/components/style/theme';
import { MultiImagePicker } from 'app/components/upload/MultiImagePicker';
import { type MerchantValues, type PictureField, toHttps } from './merchantValues';

interface PictureTileProps {
  form: FormState<MerchantValues>;
  id: PictureField;
  rules: Rules<MerchantValues>;
  editable: boolean;
  /** Says what is wanted. */
  tip: string;
  sample?: ImageSource;
}

/** One picture of a form, which a tap shows over the whole window. */
export function PictureTile({ form, id, rules, editable, tip, sample }: PictureTileProps) {
  const { value, setValue } = useField(form, id, { rules });
  return (
    <MultiImagePicker
      images={value ? [{ url: value }] : []}
      maxLength={editable || sample ? 1 : 0}
      emptyTip={tip}
      sample={sample}
      isFixed={!editable}
      onUpload={(address) => setValue(toHttps(address))}
      onDelete={() => setValue('')}
      onView={(address) => openImageViewer({ imageUrls: [address], backgroundColor: colors.mask })}
    />
  );
}
