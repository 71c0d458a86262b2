import { AlertContent } from 'app/components/dialog/alertDialog';
import { type DialogAction, showDialog } from 'app/components/dialog/dialogStack';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { openUrl } from 'app/components/links/openUrl';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { getNetworkDomain } from 'app/core/http/baseUrl';
import type { UpdateMethod } from './chooseUpdateMethod';
import { getApkUrl, installUpdate, type Update } from './installUpdate';

const DELAY_MS = 500;
const DOWNLOAD_PAGE = '/special_activity_page/tuiguang.html?igOpenApp=1';

type OfferedMethod = Exclude<UpdateMethod, 'background'>;

const updateMethods: Record<OfferedMethod, (update: Update) => Promise<unknown>> = {
  install: installUpdate,
  downloadPage: () => openUrl(`${getNetworkDomain()}${DOWNLOAD_PAGE}`),
  browser: (update) => openUrl(getApkUrl(update)),
};

let openDialog: { close: () => void } | undefined;

/**
 * Offers the new version. If it is forced, the dialog can't be dismissed. Replaces a previous offer that is still open.
 */
export function showUpdateDialog(update: Update, method: OfferedMethod, isForced: boolean) {
  const updateNow: DialogAction = {
    name: '立即更新',
    primary: true,
    handler() {
      void updateMethods[method](update);
      return !isForced;
    },
  };
  setTimeout(() => {
    openDialog?.close();
    openDialog = showDialog({
      closeOnBackKey: false,
      disableCloseOnMaskClicked: true,
      renderContent: () => (
        <AlertContent title={`曜岑商城${update.version}版本`}>
          <ScrollView showsVerticalScrollIndicator style={styles.news}>
            <Text numberOfLines={0} style={styles.text}>
              {update.desc}
            </Text>
          </ScrollView>
        </AlertContent>
      ),
      actions: isForced ? [updateNow] : [{ name: '下次再说' }, updateNow],
    });
  }, DELAY_MS);
}

const styles = createStyles({
  news: { maxHeight: 240, alignSelf: 'stretch' },
  text: { lineHeight: 22, color: colors.inkSoft },
});
