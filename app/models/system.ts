import { getWindowHeight, getWindowWidth } from 'app/components/style/windowSize';
import { isWeb, isWechat } from 'app/core/edition';
import { type Id, sameId } from 'app/core/id';
import { formatCdn } from 'app/core/imageUrl';
import { parseJson } from 'app/core/parse';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { ConfigEntry } from 'app/domain/configuration';
import { getAppConfig, getVersionSetting } from 'app/services/system';
import { checkUpdate } from 'app/shell/update/checkUpdate';
import {
  type Configuration,
  configurationKeys,
  initialConfiguration,
  isO2OLimited,
  parseSettings,
} from './system/configuration';
import { setCurrentShop, switchShop } from './system/currentShop';

/** Settings that operators can change, by their key, and app-wide state. */
export interface SystemState extends Configuration {
  /** Whether owners of partner shops are prevented from placing orders. */
  o2oLimit: boolean;
  /** ID of the partner shop that the user is in; null in the official shop. */
  shopIdToken: Id | null;
  /** Whether `shopIdToken` is still being read from the device's storage. */
  loadingStorage: boolean;
}

export interface SystemActions {
  /** Loads the operators' settings, and checks for a new app version. If `keys` is omitted, loads all settings. */
  'system/appConfig': Action<{ keys?: string[] }>;
  'system/checkUpdate': Action<{ payload?: { manual: boolean } }>;
  'system/loadStorage': Action;
  /** Switches to a partner shop, or to the official shop if null. */
  'system/saveShopIdToken': Action<{ payload: Id | null }>;
  'system/querySuccess': Action<{ payload: Partial<SystemState> }>;
}

/** Stores the background image of the login screen, which is shown before the settings have loaded. */
function rememberLoginGuide(setting: ConfigEntry | undefined) {
  const { img } = parseJson<{ img?: string }>(setting?.value, {});
  if (img) void setStore('loginGuideImgStore', formatCdn(img, getWindowWidth() * 2, getWindowHeight() * 2));
}

export const system = createModel({
  namespace: 'system',
  state: { ...initialConfiguration, o2oLimit: false, shopIdToken: null, loadingStorage: true },
  reducers: {
    querySuccess: (state, { payload }) => withStructuralSharing(state, { ...state, ...payload }),
  },
  effects: {
    *appConfig({ keys = configurationKeys }) {
      const response = yield* call(getAppConfig, keys);
      const shareMessage = response['app.weixin.share'];
      // In browsers, only WeChat needs a share message. The others use the title of the page.
      if (shareMessage?.value && (!isWeb || isWechat))
        yield* put({ type: 'share/setDefault', payload: shareMessage });
      rememberLoginGuide(response['app.login.guide']);
      yield* put({ type: 'system/querySuccess', payload: parseSettings(response) });
      if (keys.includes('o2o.limit.enable'))
        yield* put({ type: 'system/querySuccess', payload: { o2oLimit: isO2OLimited(response) } });
      // The web edition is always up to date.
      if (keys.includes('app.version.setting') && !isWeb) yield* put({ type: 'system/checkUpdate' });
    },

    *checkUpdate({ payload: { manual } = { manual: false } }) {
      const setting = manual
        ? yield* call(getVersionSetting)
        : yield* select(({ system }) => system['app.version.setting'].value);
      if (setting) yield* call(checkUpdate, setting, manual);
    },

    *loadStorage() {
      const shopId = (yield* call(() => getStore<Id>('shopIdToken'))) || null;
      if (shopId) yield* put({ type: 'shop/getShopInfo', shopId });
      yield* setCurrentShop(shopId);
    },

    *saveShopIdToken({ payload: shopId }) {
      const { system, cart } = yield* select((state) => state);
      yield* switchShop(shopId);
      if (system.shopIdToken === shopId || sameId(system.shopIdToken, shopId)) return;
      // Each shop has its own prices and its own cart.
      yield* put({ type: 'cart/getCartCount' });
      if (cart.cartList.length > 0) yield* put({ type: 'cart/getUserCart' });
    },
  },
  retryUntilLoaded: ['appConfig'],
  keepOnAccountChange: 'all',
});
