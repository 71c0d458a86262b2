import { confirmChange } from 'app/components/dialog/confirmChange';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { FullButton } from 'app/components/kit/FullButton';
import { ListView } from 'app/components/list/ListView';
import { HeaderButton } from 'app/components/screen/HeaderButton';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { type Id, sameId } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useLoading } from 'app/core/store/hooks';
import type { ReceiverInfo } from 'app/domain/address';
import { images } from 'app/images/index';
import { useState } from 'react';
import { SavedRecordActions } from '../../SavedRecordActions';
import type { AddressPurpose } from '../getAddressFilter';
import { AddressCard } from './AddressCard';
import { useAddressBook } from './useAddressBook';
import { useExchangePoints } from './useExchangePoints';
import { useNotifyOrderOfAddress } from './useNotifyOrderOfAddress';
import { useSelectedAddress } from './useSelectedAddress';

export interface Params {
  forSelect?: AddressPurpose;
  /** The order's current address. */
  addressId?: Id;
  /** Called if the order's address was deleted. */
  callBack?: () => void;
  /** The variant to exchange for points. */
  skuId?: Id;
  isIntegral?: string;
}

/** The address book. Orders and exchanges for points also select their address here. */
export default function Address({ navigation, params }: ScreenProps<Params>) {
  const { forSelect, addressId, callBack } = params;
  const isExchange = forSelect === 'Exchange';
  const [isEditing, setEditing] = useState(!forSelect);
  const { addresses, load, makeDefault, remove } = useAddressBook(forSelect);
  const { selectedId, choose, clearSelection } = useSelectedAddress(params, addresses);
  const { rememberBeforeChange, leave, select } = useNotifyOrderOfAddress({
    addressId,
    callBack,
    addresses,
    choose,
  });
  const exchange = useExchangePoints(params);
  const isChanging = useLoading('user/deleteAddress', 'user/setDefaultAddress', 'order/createExchangeOrder');

  const add = () => navigation.navigate('AddAddress', { type: 'add', forSelect });
  const edit = (address: ReceiverInfo) => {
    if (isChanging) return undefined;
    rememberBeforeChange(address);
    return navigation.navigate('AddAddress', { type: 'edit', addressMsg: address, forSelect: false });
  };
  const handleRemoved = (id: Id) => sameId(id, selectedId) && clearSelection();
  const confirmDelete = (address: ReceiverInfo) => {
    const { id } = address;
    rememberBeforeChange(address);
    confirmChange({
      content: '确定删除么?',
      submit: () => remove(id),
      async reload(isDeleted) {
        if (isDeleted) handleRemoved(id);
        const remaining = await load();
        if (!remaining.some((other) => sameId(other.id, id))) handleRemoved(id);
      },
    });
  };
  /** If no address is selected, the address book may not have loaded yet, so load it to find the default address. */
  const exchangeTo = async () =>
    exchange(selectedId ?? (await load()).find(({ isDefault }) => isDefault)?.id);

  const renderRow = (address: ReceiverInfo) => {
    const { id, isDefault } = address;
    const isSelected = sameId(id, selectedId);
    return (
      <AddressCard
        address={address}
        selection={isEditing ? undefined : { isSelected }}
        onSelect={forSelect ? () => (isExchange ? choose(id) : select(id)) : undefined}
      >
        {isEditing && (
          <SavedRecordActions
            isChecked={isExchange ? isSelected : isDefault}
            checkboxLabel={isExchange ? undefined : '设为默认地址'}
            onCheck={() => (isExchange ? choose(id) : makeDefault(id))}
            onEdit={() => edit(address)}
            onDelete={() => confirmDelete(address)}
          />
        )}
      </AddressCard>
    );
  };

  return (
    <Screen
      headerTitle={isEditing ? '地址管理' : '选择地址'}
      onGoBack={leave}
      rightButton={
        forSelect && (
          <HeaderButton onPress={() => setEditing(!isEditing)}>{isEditing ? '完成' : '管理'}</HeaderButton>
        )
      }
    >
      <ListView
        data={addresses}
        onFetch={load}
        renderRow={renderRow}
        keyExtractor={({ id }) => id}
        emptyImg={images['empty/address-empty']}
        emptyText="您还没有收货地址呢，快去填写吧~"
        style={styles.list}
      />
      {isExchange && !isEditing ? (
        <FullButton text="确认兑换" onPress={exchangeTo} />
      ) : (
        <FullButton text="＋ 新建地址" onPress={add} />
      )}
      <ActivityIndicator animating={isChanging} />
    </Screen>
  );
}

const styles = createStyles({
  list: { flex: 1 },
});
