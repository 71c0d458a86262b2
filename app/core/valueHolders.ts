import { type Events, eventBus } from './eventBus';

function createHolder<Value>(empty: Value, eventName?: keyof Events) {
  let held = empty;
  return {
    get: () => held,
    set(value: Value = empty) {
      held = value;
      if (eventName) eventBus.trigger(eventName, value as never, { persist: true });
    },
  };
}

/** The CSRF token; setting it publishes the event `csrf`. */
export const Csrf = createHolder('', 'csrf');

/** True while one screen slides over another. */
export const PopupInfo = createHolder(false);

/** Lets a screen have the login come back to it. */
export interface LoginControl {
  handle: (...given: never[]) => unknown;
  buttonName?: string;
  handleLoginButton?: (...given: never[]) => unknown;
}

let loginControl: LoginControl | undefined;
export const getLoginControl = () => loginControl;
export const setLoginControl = (control?: LoginControl) => {
  loginControl = control;
};
