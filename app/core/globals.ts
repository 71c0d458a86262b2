import { type Events, eventBus } from './eventBus';

function createValueHolder<Value>(empty: Value, eventName?: keyof Events) {
  let current = empty;
  return {
    get: () => current,
    set(value: Value = empty) {
      current = value;
      if (eventName) eventBus.trigger(eventName, value as never, { persist: true });
    },
  };
}

/** The CSRF token. Setting it triggers the event `csrf`. */
export const Csrf = createValueHolder('', 'csrf');

/** True during a transition between screens. */
export const PopupInfo = createValueHolder(false);

/** Lets a screen change the text and the result of the login form that it opens. Applies to one login only. */
export interface LoginControl {
  /**
   * Called after a login that would open a campaign page, instead of opening it. Also called after the user has bound a
   * mobile number.
   */
  handle: (...args: never[]) => unknown;
  /** Text of the login button. */
  buttonName?: string;
  /** Called after any other login, instead of opening the next screen. */
  handleLoginButton?: (...args: never[]) => unknown;
}

let loginControl: LoginControl | undefined;
export const getLoginControl = () => loginControl;
export const setLoginControl = (control?: LoginControl) => {
  loginControl = control;
};
