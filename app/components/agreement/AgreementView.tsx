import { LoadError } from 'app/components/errors/LoadError';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { WebView } from 'app/components/kit/WebView';
import { LoadErrorRow } from 'app/components/list/PageFooter';
import { createStyles } from 'app/components/style/createStyles';
import { colors, theme } from 'app/components/style/theme';
import { useRequest } from 'app/core/loading/useRequest';
import type { AgreementType } from 'app/domain/agreement';
import { ActivityIndicator, useWindowDimensions, View } from 'react-native';
import { loadAgreement } from './loadAgreement';

interface AgreementViewProps {
  type: AgreementType;
  /** Hides the button "同意并继续", for example if the text is part of a page. */
  forView?: boolean;
  noTitle?: boolean;
  /**
   * Hides the button "同意并继续", the margin around the text and the space below it, for dialogs with their own buttons.
   */
  noButton?: boolean;
  width?: number;
  /** By default the view fills its parent. */
  height?: number;
  outsidePadding?: number;
  webviewWrapperPadding?: number;
  fontSize?: number;
  paddingHorizontal?: number;
  /** Called when the user presses "同意并继续". */
  onLeftClick?: (agreed: true) => unknown;
}

/** Shows the text of an agreement, such as the privacy policy. */
export function AgreementView({
  type,
  forView = false,
  noTitle = false,
  noButton = false,
  width,
  height,
  outsidePadding = 24,
  webviewWrapperPadding = 0,
  fontSize = 12,
  paddingHorizontal = 12,
  onLeftClick,
}: AgreementViewProps) {
  const window = useWindowDimensions();
  const { data: agreement, error, refetch } = useRequest(() => loadAgreement(type), [type]);
  return (
    <View
      style={[styles.frame, { width: width ?? window.width, height }, height === undefined && styles.fill]}
    >
      <ScrollView
        showsVerticalScrollIndicator
        scrollsChildToFocus={false}
        style={[styles.page, { margin: noButton ? 0 : outsidePadding }]}
        contentContainerStyle={[styles.text, { padding: webviewWrapperPadding }]}
      >
        {error !== undefined && !noButton && <LoadError onRetry={refetch} error={error} />}
        {error !== undefined && noButton && (
          <View style={styles.center}>
            <LoadErrorRow onRetry={refetch} />
          </View>
        )}
        {error === undefined && !agreement && (
          <ActivityIndicator style={styles.center} color={colors.accent} />
        )}
        {agreement && (
          <WebView
            Html={
              (noTitle ? '' : `<h3>${agreement.agreementName}</h3>`) +
              agreement.contentText +
              (noButton ? '' : '<div style="height: 50px"></div>')
            }
            css={createCss(fontSize, paddingHorizontal)}
          />
        )}
      </ScrollView>
      {!forView && !noButton && (
        <TouchableOpacity style={styles.button} activeOpacity={0.6} onPress={() => onLeftClick?.(true)}>
          <Text style={styles.buttonText}>同意并继续</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

const createCss = (fontSize: number, paddingHorizontal: number) => `
body { padding: 0 ${paddingHorizontal}px; color: ${colors.ink}; }
p { margin: 0; font-size: ${fontSize}px; line-height: ${fontSize * 1.8}px; }
p span { font: 14px/1.6 sans-serif; color: ${colors.inkSoft}; }`;

const styles = createStyles({
  frame: { borderRadius: theme.radius_lg, backgroundColor: colors.white, overflow: 'hidden' },
  fill: { flex: 1 },
  page: { flex: 1 },
  text: { flexGrow: 1 },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 120 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 42,
    backgroundColor: colors.accent,
  },
  buttonText: { fontSize: 16, fontWeight: '400', color: colors.white },
});
