/*
 * Creates the initial accounts and finds or adds accounts in a list that the caller owns. The
 * seeds state only what is special about a person; `createPeople` fills in the rest, partly from
 * the position in the list. An unknown login gives undefined, which the caller must handle, while
 * an unknown ID throws a 404. Roles aren't stored in one place: employees are recognized by
 * `extra.source`, promoters by `isRetailer` and partner shops by the shop ID in `extra`.
 */
import { HttpError } from '../../httpError';
import { getAvatarUrl } from '../../images/imageUrls';
import { DAY } from '../seededRandom';

/** Additional fields of the account record. The API sends all of them as strings. */
export interface PersonExtra {
  source: 'MOBILE' | 'LDAP' | 'LDAPFWS' | 'ADMIN';
  mobile: string;
  avatarUrl: string;
  [flag: string]: string;
}

/**
 * Text that isn't known is an empty string, not undefined. An account can therefore have an empty
 * `mobile` or `email`, which lookups must not match.
 */
export interface Person {
  id: number;
  username: string;
  password: string;
  nickname: string;
  realName: string;
  mobile: string;
  o2oMobile: string;
  email: string;
  avatar: string;
  birthday: string;
  gender: 1 | 2;
  isRetailer: boolean;
  /** The initial points. `getBalance` calculates the current ones from the ledger, as it does for `growth`. */
  points: number;
  growth: number;
  /** A former employee can log in after setting a new password; a locked account can't log in at all. */
  state?: 'resigned' | 'locked';
  isCompany?: boolean;
  /** The ID of the user who invited this one. */
  invitedBy?: number;
  registeredAt?: number;
  extra: PersonExtra;
}

const PASSWORD = 'Aa123456';
export const SMS_CODE = '123456';
/**
 * Must stay in lower case, because `checkCaptcha` converts only the typed text.
 */
export const CAPTCHA = 'abcd';

/**
 * `extra` may omit the fields that `PersonExtra` requires, since `createPeople` supplies defaults
 * for them.
 */
type SeedPerson = Pick<Person, 'nickname' | 'realName' | 'gender'> & {
  isRetailer?: boolean;
  mobile?: string;
  email?: string;
  state?: Person['state'];
  isCompany?: boolean;
  invitedBy?: number;
  extra?: Record<string, string>;
};

/**
 * The order is part of the data: the ID and the default mobile number follow from the position,
 * and `invitedBy` refers to the resulting IDs. The third entry becomes 1003 with 13800000003, and
 * the last one names 1003 as its inviter. An entry inserted in the middle would shift all later
 * ones, so new ones belong at the end.
 */
const SEED_PEOPLE: SeedPerson[] = [
  { nickname: '林小满', realName: '林小满', gender: 2 },
  {
    nickname: '周明远',
    realName: '周明远',
    gender: 1,
    extra: { source: 'LDAP', cn: '周明远', showSignType: '2' },
  },
  {
    nickname: '陈若溪',
    realName: '陈若溪',
    gender: 2,
    extra: { source: 'LDAPFWS', cn: '陈若溪', showSignType: '2' },
  },
  {
    nickname: '赵一鸣',
    realName: '赵一鸣',
    gender: 1,
    isRetailer: true,
    extra: { superiorShopName: '若溪的小店', showSignType: '1' },
  },
  {
    nickname: '王海峰',
    realName: '王海峰',
    gender: 1,
    extra: { o2oShopId: '57', shopType: '1' },
  },
  {
    nickname: '孙雅静',
    realName: '孙雅静',
    gender: 2,
    extra: { o2oShopId: '58', shopType: '0' },
  },
  {
    nickname: '何文博',
    realName: '何文博',
    gender: 1,
    extra: { source: 'LDAP', cn: '何文博', isReportAppUser: 'true', showSignType: '1' },
  },
  { nickname: '新朋友', realName: '', gender: 2, invitedBy: 1002 },
  { nickname: '吴无号', realName: '', gender: 1, mobile: '' },
  { nickname: '郑离职', realName: '', gender: 1, state: 'resigned', extra: { source: 'LDAP', quit: 'true' } },
  { nickname: '冯锁定', realName: '', gender: 1, state: 'locked' },
  { nickname: '远山贸易', realName: '', gender: 1, email: 'buy@yuanshan.com', isCompany: true },
  { nickname: '高伯年', realName: '高伯年', gender: 1 },
  {
    nickname: '钱多多',
    realName: '钱多多',
    gender: 2,
    isRetailer: true,
    extra: { superiorShopName: '海峰家电生活馆', showSignType: '1' },
  },
  { nickname: '宋知秋', realName: '宋知秋', gender: 2, invitedBy: 1002 },
  { nickname: '方一舟', realName: '方一舟', gender: 1, invitedBy: 1004 },
  {
    nickname: '许清和',
    realName: '许清和',
    gender: 2,
    invitedBy: 1005,
    extra: { o2oShopIdRelation: '57' },
  },
  { nickname: '马千里', realName: '马千里', gender: 1, invitedBy: 1014 },
  { nickname: '沈星河', realName: '沈星河', gender: 2, invitedBy: 1003 },
];

export function createPeople(now: number): Person[] {
  return SEED_PEOPLE.map(({ extra, isRetailer = false, ...names }, index) => {
    // Index 13 gives 13800000014. `??` keeps an empty number from the seed, which makes an account
    // without a mobile number; `||` would replace it.
    const mobile = names.mobile ?? `138${String(index + 1).padStart(8, '0')}`;
    // `...names` comes after the defaults so that a seed's own email replaces the derived one.
    // `extra` was taken out of it beforehand, because it is merged with defaults of its own, where
    // a seed's `source` wins over `MOBILE`. An empty `realName` also means no avatar, points or
    // growth. The first account is 400 days old, and each following one is a day younger.
    return {
      id: 1001 + index,
      username: `yaocen_${1001 + index}`,
      password: PASSWORD,
      mobile,
      o2oMobile: extra?.o2oShopId ? mobile : '',
      email: extra?.cn ? `yaocen_${1001 + index}@yaocen.example` : '',
      avatar: names.realName && getAvatarUrl(index + 1),
      birthday: '1990-05-20',
      registeredAt: now - (400 - index) * DAY,
      points: names.realName ? 5200 : 0,
      growth: names.realName ? 6000 : 0,
      isRetailer,
      ...names,
      extra: { source: 'MOBILE', mobile, avatarUrl: names.realName && getAvatarUrl(index + 1), ...extra },
    };
  });
}

/** Employees are managed in the company's LDAP directory. */
export const isEmployee = ({ extra }: Person) => extra.source === 'LDAP' || extra.source === 'LDAPFWS';

/**
 * Accepts the mobile number, the email address or the username. Without the check for an empty
 * login, an empty string would match the first account that has no email address.
 */
export const findPersonByLogin = (people: Person[], login: string) =>
  people.find((person) => [person.mobile, person.email, person.username].includes(login) && login !== '');

export function findPerson(people: Person[], id: number): Person {
  const person = people.find((one) => one.id === id);
  if (!person) throw new HttpError(404, '用户不存在');
  return person;
}

/** Adds the account of a newly registered user. */
export function addPerson(
  people: Person[],
  existing: Partial<Pick<Person, 'mobile' | 'email' | 'isCompany' | 'invitedBy' | 'registeredAt'>> & {
    password: string;
  },
): Person {
  // One above the highest ID, so the first account after the 19 initial ones gets 1020. The list
  // must not be empty, as `Math.max()` without arguments is -Infinity.
  const id = Math.max(...people.map((person) => person.id)) + 1;
  const { mobile = '', email = '' } = existing;
  // `mobile` and `email` are repeated after the spread because an explicit undefined in `existing`
  // would otherwise overwrite the empty string.
  const person: Person = {
    id,
    username: `yaocen_${id}`,
    nickname: '',
    realName: '',
    o2oMobile: '',
    avatar: '',
    birthday: '',
    gender: 1,
    isRetailer: false,
    points: 0,
    growth: 0,
    ...existing,
    mobile,
    email,
    extra: { source: 'MOBILE', mobile, avatarUrl: '' },
  };
  people.push(person);
  return person;
}
