import type { User, UserProfile } from 'app/domain/person';
import { isEmployee } from './roles';

/** What the app calls a person: employees by the name of their account. */
export function getDisplayName(profile: Partial<UserProfile>, { extra }: Partial<User>): string {
  const { nickname, mobile, email, username, name } = profile;
  return (isEmployee(extra) && extra?.username) || nickname || mobile || email || username || name || '';
}
