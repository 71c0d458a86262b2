import { copyText } from 'app/components/share/copyText';
import { canCopyNumbers } from 'app/core/edition';
import { OrderButton } from './OrderButton';

interface CopyButtonProps {
  text: string;
  /** The message after copying. */
  successMessage: string;
}

/** A button that copies a number, such as the order number next to it. The web edition has none. */
export const CopyButton = ({ text, successMessage }: CopyButtonProps) =>
  canCopyNumbers && <OrderButton onPress={() => copyText(text, successMessage)}>复制</OrderButton>;
