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
/** Longer than anything takes: the next message takes its place. */
const LOADING_SECONDS = 120;

type ToastKind = 'info' | 'success' | 'fail' | 'offline' | 'loading';

interface Message {
  id: number;
  kind: ToastKind;
  content: ReactNode;
}

const currentMessage = createAtom<Message | undefined>(undefined);
let lastId = 0;

/** Each message takes the place of the one before and ends by itself; `onClose` is called when its time is over. */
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

/** Short messages over everything. */
export const Toast = {
  info: show('info'),
  success: show('success'),
  fail: show('fail'),
  offline: show('offline'),
  /** Stays until the next message or `hide`. */
  loading: show('loading', LOADING_SECONDS),
  hide: () => currentMessage.set(undefined),
  /** Changes with every message. */
  getLastId: () => lastId,
};

/** Shows a message and goes on at its end: until then a button whose handler waits for it takes no tap. */
export const toastAndWait = (kind: 'info' | 'success', content: ReactNode, seconds: number) =>
  new Promise<void>((resolve) => Toast[kind](content, seconds, resolve));

const icons = { success: 'tick', fail: 'ic-close', offline: 'ic-info' } as const;

/** Whether a message is being read. */
export const useIsToastVisible = () => useAtom(currentMessage) !== undefined;

/** Draws the newest message. */
export function ToastHost() {
  const message = useAtom(currentMessage);
  if (!message) return null;
  return <ToastBox kind={message.kind} content={message.content} />;
}

/** A dark box in the middle of what it lies in; taps go through. */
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
  /** Clear of the button that loads again. */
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
