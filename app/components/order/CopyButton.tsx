import { copyText } from 'app/components/copyText';
import { copiesNumbers } from 'app/core/edition';
import { OrderButton } from './OrderButton';

interface CopyButtonProps {
  text: string;
  /** Said once it is copied. */
  told: string;
}

/** Copies the number beside it. */
export const CopyButton = ({ text, told }: CopyButtonProps) =>
  copiesNumbers && <OrderButton onPress={() => copyText(text, told)}>复制</OrderButton>;
