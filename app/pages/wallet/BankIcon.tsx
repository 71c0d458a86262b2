import { Image } from 'app/components/kit/Image';
import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';

const icons: Partial<Record<string, string>> = settings.bankIcons;

/** The bank's logo, or a general one if the app has none. Renders nothing if the bank is unknown. */
export const BankIcon = ({ bankId }: { bankId?: Id }) =>
  bankId ? (
    <Image source={{ uri: icons[bankId] ?? icons.other }} isNoDefault style={{ width: 36, height: 36 }} />
  ) : null;
