import { confirmChange } from 'app/components/dialog/confirmChange';
import { FullButton } from 'app/components/FullButton';
import { HeaderButton } from 'app/components/HeaderButton';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { ListView } from 'app/components/list/ListView';
import { Screen } from 'app/components/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { type Id, sameId } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useLoading } from 'app/core/store/hooks';
import { images } from 'app/images';
import type { ReceiverInfo } from 'app/records/address';
import { useState } from 'react';
import { CardOperations } from '../../CardOperations';
import type { AddressAim } from '../addressFilter';
import { AddressCard } from './AddressCard';
import { useAddressBook } from './useAddressBook';
import { useAddressChoice } from './useAddressChoice';
import { useExchange } from './useExchange';
import { useOrderAddress } from './useOrderAddress';

export interface Params {
  forSelect?: AddressAim;
  /** The address that the order has now. */
  addressId?: Id;
  /** Called when the order's address is gone. */
  callBack?: () => void;
  /** What is exchanged for points. */
  skuId?: Id;
  isIntegral?: string;
}

/** The address book; an order or an exchange for points takes its address from here. */
export default function Address({ navigation, params }: ScreenProps<Params>) {
  const { forSelect, addressId, callBack } = params;
  const isExchange = forSelect === 'Exchange';
  const [isEditing, setEditing] = useState(!forSelect);
  const { addresses, load, makeDefault, remove } = useAddressBook(forSelect);
  const { chosenId, choose, forget } = useAddressChoice(params, addresses);
  const { remember, leave, select } = useOrderAddress({ addressId, callBack, addresses, choose });
  const exchange = useExchange(params);
  const isChanging = useLoading('user/deleteAddress', 'user/setDefaultAddress', 'order/createExchangeOrder');

  const add = () => navigation.navigate('AddAddress', { type: 'add', forSelect });
  const edit = (address: ReceiverInfo) => {
    if (isChanging) return undefined;
    remember(address);
    return navigation.navigate('AddAddress', { type: 'edit', addressMsg: address, forSelect: false });
  };
  const noteRemoved = (id: Id) => sameId(id, chosenId) && forget();
  const askToRemove = (address: ReceiverInfo) => {
    const { id } = address;
    remember(address);
    confirmChange({
      content: '确定删除么?',
      act: () => remove(id),
      async show(isGone) {
        if (isGone) noteRemoved(id);
        const left = await load();
        if (!left.some((other) => sameId(other.id, id))) noteRemoved(id);
      },
    });
  };
  /** The book may not have come yet. */
  const exchangeTo = async () => exchange(chosenId ?? (await load()).find(({ isDefault }) => isDefault)?.id);

  const renderRow = (address: ReceiverInfo) => {
    const { id, isDefault } = address;
    const isChosen = sameId(id, chosenId);
    return (
      <AddressCard
        address={address}
        check={isEditing ? undefined : { isChosen }}
        onChoose={forSelect ? () => (isExchange ? choose(id) : select(id)) : undefined}
      >
        {isEditing && (
          <CardOperations
            isTicked={isExchange ? isChosen : isDefault}
            tickText={isExchange ? undefined : '设为默认地址'}
            onTick={() => (isExchange ? choose(id) : makeDefault(id))}
            onEdit={() => edit(address)}
            onDelete={() => askToRemove(address)}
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
