import { alert } from 'app/components/dialog/alertDialog';
import { openFile } from 'app/components/links/openUrl';
import { settings } from 'app/core/settings';

const templates = {
  auth: '授权书模板.docx',
  legal: '模板-中金开户-上传开户证明.docx',
  invoice: '开票明细模板.docx',
};
export type Template = keyof typeof templates;

/** Opens the template of a document outside the app, where the user can save it. */
export async function openTemplate(template: Template) {
  const url = `${settings.imageOrigin}/${encodeURIComponent(templates[template])}`;
  if (!(await openFile(url))) alert('提示', '请先下载浏览器', [{ text: '确定', type: 'primary' }]);
}
