import type { ScreenSize } from './Screen';
import { getComponentPath, type Identity, type Props, type View } from './View';

const HEIGHT = 280;

interface KeyboardListeners {
  /** Sends an event of a field to the app. */
  emit: (field: View, event: string, payload?: Props) => void;
  /** Sends an event of the keyboard to the app. */
  announce: (event: string, payload: object) => void;
  onProblem: (problem: string) => void;
}

/** The text that was last typed into a field, and the number of the event that reported it to the app. */
interface TypedText {
  text: string;
  event: number;
  /** Another text that the app has set instead. */
  replacedBy?: string;
}

/** Simulates Android's keyboard. When the back key hides it, the field keeps the focus. */
export class Keyboard {
  private field?: View;
  private isUp = false;
  private events = 0;
  private typed = new WeakMap<Identity, TypedText>();

  constructor(
    private readonly screen: ScreenSize,
    private readonly listeners: KeyboardListeners,
  ) {}

  private isFocused = (field: View) => this.field?.identity === field.identity;

  private announce(event: string, height: number) {
    const { width, height: whole } = this.screen;
    const endCoordinates = { screenX: 0, screenY: whole - height, width, height };
    this.listeners.announce(event, { duration: 0, easing: 'keyboard', endCoordinates });
  }

  private blurField() {
    const { field } = this;
    this.field = undefined;
    this.endWord();
    if (field) this.listeners.emit(field, 'topBlur');
  }

  focus(field: View) {
    if (!this.isFocused(field)) {
      this.blurField();
      this.field = field;
      this.listeners.emit(field, 'topFocus');
    }
    if (!this.isUp) this.announce('keyboardDidShow', HEIGHT);
    this.isUp = true;
  }

  blur(field: View) {
    if (!this.isFocused(field)) return;
    this.blurField();
    this.hide();
  }

  type(field: View, text: string) {
    this.focus(field);
    this.events += 1;
    this.typed.set(field.identity, { text, event: this.events });
    this.listeners.emit(field, 'topChange', { text, eventCount: this.events });
  }

  /**
   * Call this when the user touches the screen or leaves the field. The keyboard has then finished the word, so the app
   * may change the text.
   */
  endWord() {
    this.typed = new WeakMap();
  }

  /**
   * Call this when the app sets a field's text. That text may differ from the typed one, for example because the field
   * limits its length. But if the app then sets the typed text after all, it has re-rendered the field too late, and
   * the keyboard has lost the word that is being composed.
   */
  replace({ identity }: View, event: number, text: string) {
    const typed = this.typed.get(identity);
    // Android ignores a text that responds to an earlier event.
    if (!typed || event < typed.event) return;
    if (text !== typed.text) typed.replacedBy = text;
    else if (typed.replacedBy !== undefined)
      this.listeners.onProblem(
        `The field resets its text to "${typed.replacedBy}" while the user types "${text}". Use useLocalInputValue(), in ${getComponentPath(identity.handle)}`,
      );
  }

  /** Returns whether the keyboard was open. */
  hide(): boolean {
    const wasUp = this.isUp;
    this.isUp = false;
    if (wasUp) this.announce('keyboardDidHide', 0);
    return wasUp;
  }
}
