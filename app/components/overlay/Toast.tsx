import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { createAtom, useAtom } from 'app/core/atom';
import { isErrorVisible } from 'app/core/visibleErrors';
import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { Iconfont } from '../kit/Iconfont';
import { Label } from '../kit/Label';

const DEFAULT_SECONDS = 1.5;
/** How long a loading toast can stay: longer than any request takes. The next toast replaces it earlier. */
const LOADING_SECONDS = 120;

type ToastKind = 'info' | 'success' | 'fail' | 'offline' | 'loading';

interface Message {
  id: number;
  kind: ToastKind;
  content: ReactNode;
}

const currentMessage = createAtom<Message | undefined>(undefined);
let lastId = 0;

/**
 * Shows a toast, which replaces the previous one. `onClose` is called after `seconds`, even if another toast has
 * replaced this one.
 */
const show =
  (kind: ToastKind, defaultSeconds = DEFAULT_SECONDS) =>
  (content: ReactNode, seconds = defaultSeconds, onClose?: () => void) => {
    lastId += 1;
    const id = lastId;
    currentMessage.set({ id, kind, content });
    setTimeout(() => {
      if (currentMessage.get()?.id === id) currentMessage.set(undefined);
      onClose?.();
    }, seconds * 1000);
  };

/** Short messages on top of everything else, which disappear automatically. */
export const Toast = {
  info: show('info'),
  success: show('success'),
  fail: show('fail'),
  offline: show('offline'),
  /** Stays visible until the next toast, or until you call `hide`. */
  loading: show('loading', LOADING_SECONDS),
  hide: () => currentMessage.set(undefined),
  /** Compare two results to find out whether another toast has appeared in the meantime. */
  getLastId: () => lastId,
};

/**
 * Shows a toast and resolves when it disappears, for example to close the screen then. A button whose handler awaits
 * this ignores taps in the meantime.
 */
export const toastAndWait = (kind: 'info' | 'success', content: ReactNode, seconds: number) =>
  new Promise<void>((resolve) => Toast[kind](content, seconds, resolve));

const icons = { success: 'tick', fail: 'ic-close', offline: 'ic-info' } as const;

/** Returns whether a toast is visible. */
export const useIsToastVisible = () => useAtom(currentMessage) !== undefined;

/** Renders the current toast. */
export function ToastHost() {
  const message = useAtom(currentMessage);
  if (!message) return null;
  return <ToastBox kind={message.kind} content={message.content} />;
}

/** A dark box in the middle of its parent. It doesn't block taps. */
export const ToastBox = ({ kind, content }: Omit<Message, 'id'>) => (
  <View
    style={[styles.host, isErrorVisible() && styles.low]}
    pointerEvents="none"
    accessibilityLiveRegion="polite"
  >
    <View style={[styles.toast, kind !== 'info' && styles.withIcon]}>
      {kind === 'loading' && <ActivityIndicator color={colors.white} style={styles.icon} />}
      {kind !== 'loading' && kind !== 'info' && (
        <Iconfont type={icons[kind]} size={32} color={colors.white} style={styles.icon} />
      )}
      <Label numberOfLines={0} style={styles.text}>
        {content}
      </Label>
    </View>
  </View>
);

const styles = createStyles({
  host: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.xl,
  },
  /** Lower on the screen, so that the toast doesn't cover the retry button. */
  low: { justifyContent: 'flex-end', paddingBottom: '40%' },
  toast: {
    maxWidth: 280,
    borderRadius: theme.radius_lg,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
    paddingVertical: space.md,
    paddingHorizontal: space.lg,
  },
  withIcon: { minWidth: 112, paddingVertical: space.lg, alignItems: 'center' },
  icon: { marginBottom: space.sm },
  text: { ...font.body, color: colors.white, lineHeight: 20, textAlign: 'center' },
});
