import type { ReactNode } from 'react';
import { alert } from './alertDialog';

/** Asks for confirmation, such as "确定要删除吗?". Calls `onConfirm` after the dialog has closed. */
export const PrimaryAlert = (content: ReactNode, onConfirm: () => unknown, confirmText = '确定') =>
  alert('', content, [{ text: '取消' }, { text: confirmText, type: 'primary', onPress: onConfirm }]);
