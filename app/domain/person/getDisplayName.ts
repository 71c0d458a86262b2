import type { User, UserProfile } from 'app/domain/person';
import { isEmployee } from './roles';

/** Display name of a user. Employees are shown with their username, others with the first name that is set. */
export function getDisplayName(profile: Partial<UserProfile>, { extra }: Partial<User>): string {
  const { nickname, mobile, email, username, name } = profile;
  return (isEmployee(extra) && extra?.username) || nickname || mobile || email || username || name || '';
}
