import { Avatar } from 'app/components/kit/Avatar';
import { ListItem } from 'app/components/kit/ListItem';
import { DatePicker } from 'app/components/kit/picker/DatePicker';
import { PickerItem } from 'app/components/kit/picker/PickerItem';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { UploadImagePicker } from 'app/components/upload/UploadImagePicker';
import { formatDate } from 'app/core/format/date';
import { useAppState } from 'app/core/store/hooks';
import { GenderSheet } from './GenderSheet';
import { promptForEmail } from './promptForEmail';
import { useSaveProfile } from './useSaveProfile';

const EARLIEST_BIRTHDAY = new Date(1900, 0, 1);
const DEFAULT_BIRTHDAY = '1990-01-01';
const genders: Record<number, string> = { 1: '男', 2: '女' };

/** The editable fields of the profile. Each change is saved immediately. */
export function ProfileRows() {
  const { avatar, birthday, gender, email = '' } = useAppState(({ user }) => user.userInfo);
  const source = useAppState(({ user }) => user.loginInfo.extra?.source);
  const save = useSaveProfile();
  const shownBirthday = birthday || DEFAULT_BIRTHDAY;
  const isEmployee = source === 'LDAP' || source === 'LDAPFWS';
  return (
    <>
      <UploadImagePicker onUploaded={(url) => void save({ avatar: url })} accessibilityLabel="头像">
        <ListItem arrow extra={<Avatar url={avatar} size={36} style={styles.avatar} />}>
          头像
        </ListItem>
      </UploadImagePicker>
      <DatePicker
        title="选择日期"
        minDate={EARLIEST_BIRTHDAY}
        maxDate={new Date()}
        value={new Date(`${shownBirthday}T00:00`)}
        onChange={(date) => void save({ birthday: formatDate(date, 'Y-M-D') })}
      >
        <PickerItem>
          <ListItem arrow extra={shownBirthday}>
            生日
          </ListItem>
        </PickerItem>
      </DatePicker>
      <ListItem
        arrow
        extra={gender && genders[gender]}
        onClick={() => Popup.show(<GenderSheet setGender={(selected) => void save({ gender: selected })} />)}
      >
        性别
      </ListItem>
      <ListItem
        arrow={source !== 'LDAP'}
        extra={email}
        style={styles.email}
        onClick={isEmployee ? undefined : () => promptForEmail(email, (typed) => save({ email: typed }))}
      >
        邮箱
      </ListItem>
    </>
  );
}

const styles = createStyles({
  avatar: { borderWidth: 1, borderColor: colors.white },
  email: { marginTop: space.sm },
});
