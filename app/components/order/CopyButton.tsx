import { copyText } from 'app/components/share/copyText';
import { canCopyNumbers } from 'app/core/edition';
import { OrderButton } from './OrderButton';

interface CopyButtonProps {
  text: string;
  /** Shown after copying. */
  successMessage: string;
}

/** Copies a number, such as the order number next to it. */
export const CopyButton = ({ text, successMessage }: CopyButtonProps) =>
  canCopyNumbers && <OrderButton onPress={() => copyText(text, successMessage)}>复制</OrderButton>;
