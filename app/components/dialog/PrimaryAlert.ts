import type { ReactNode } from 'react';
import { alert } from './alertDialog';

/** Asks for a yes: "确定要删除吗?" */
export const PrimaryAlert = (content: ReactNode, onConfirm: () => unknown, confirmText = '确定') =>
  alert('', content, [{ text: '取消' }, { text: confirmText, type: 'primary', onPress: onConfirm }]);
