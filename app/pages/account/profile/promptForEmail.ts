import { prompt } from 'app/components/dialog/prompt';
import { Toast } from 'app/components/overlay/Toast';
import { emailRule } from 'app/core/regexRules';

/** Prompts for an email address. An empty input keeps the current address. */
export function promptForEmail(current: string, onTyped: (email: string) => unknown) {
  const withDefault = (typed: string) => (typed ? typed.trim() : current);
  return prompt(
    '设置邮箱',
    '',
    [
      { text: '取消' },
      {
        text: '确定',
        type: 'primary',
        accepts(typed) {
          const email = withDefault(typed);
          const isValid = emailRule.test(email);
          if (!isValid) Toast.info(email ? '请输入正确的邮箱格式' : '邮箱不能为空');
          return isValid;
        },
        onPress: (typed) => onTyped(withDefault(typed)),
      },
    ],
    current,
  );
}
