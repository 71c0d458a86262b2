import { Arrow } from 'app/components/kit/Arrow';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface CardPanelProps {
  title: string;
  /** Shown next to the title. */
  tag?: ReactNode;
  /** Shown at the right end of the title's line. */
  link?: { text: string; onPress: () => unknown };
  children: ReactNode;
}

/** A card with a title, used on the Me tab and related screens. */
export const CardPanel = ({ title, tag, link, children }: CardPanelProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text style={font.heading}>{title}</Text>
      {tag}
      {link && (
        <TouchableOpacity style={styles.link} hitSlop={space.sm} onPress={link.onPress}>
          <Text style={font.note}>{link.text}</Text>
          <Arrow />
        </TouchableOpacity>
      )}
    </View>
    {children}
  </View>
);

const styles = createStyles({
  card: {
    marginBottom: space.sm,
    marginHorizontal: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 44,
    paddingHorizontal: space.md,
  },
  link: { flexDirection: 'row', alignItems: 'center', gap: space.xs, marginLeft: 'auto' },
});
