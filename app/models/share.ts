import { parseJson } from 'app/core/parse';
import { settings } from 'app/core/settings';
import type { Action } from 'app/core/store/action';
import { createModel } from 'app/core/store/model';
import type { ConfigEntry } from 'app/domain/configuration';

/** Title, text and image of a shared link. */
export interface ShareMessage {
  title: string;
  desc?: string;
  link?: string;
  imgUrl?: string;
}

export interface ShareState {
  /** The message for screens that have none of their own. */
  defaultShareMessage: ShareMessage;
}

export interface ShareActions {
  'share/setDefault': Action<{ payload: ConfigEntry }>;
}

export const share = createModel({
  namespace: 'share',
  state: {
    defaultShareMessage: {
      title: '曜岑商城-权威官网 汇聚精品',
      link: '',
      imgUrl: settings.defaultShareImage,
      desc: '',
    },
  },
  reducers: {
    setDefault(state, { payload }) {
      const message = parseJson<{ title: string; img: string; subtitle: string }>(payload.value);
      if (!message) return state;
      const { title, img, subtitle } = message;
      return { defaultShareMessage: { title, imgUrl: img, desc: subtitle } };
    },
  },
  keepOnAccountChange: 'all',
});
