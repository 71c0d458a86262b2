import { copyText } from 'app/components/share/copyText';
import { canCopyNumbers } from 'app/core/edition';
import { OrderButton } from './OrderButton';

interface CopyButtonProps {
  text: string;
  /** Said once it is copied. */
  successMessage: string;
}

/** Copies the number beside it. */
export const CopyButton = ({ text, successMessage: told }: CopyButtonProps) =>
  canCopyNumbers && <OrderButton onPress={() => copyText(text, told)}>复制</OrderButton>;
