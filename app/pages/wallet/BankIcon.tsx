import { Image } from 'app/components/kit/Image';
import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';

const icons: Partial<Record<string, string>> = settings.bankIcons;

/** The bank's sign, or that of all banks; none for a card whose bank isn't known. */
export const BankIcon = ({ bankId }: { bankId?: Id }) =>
  bankId ? (
    <Image source={{ uri: icons[bankId] ?? icons.other }} isNoDefault style={{ width: 36, height: 36 }} />
  ) : null;
