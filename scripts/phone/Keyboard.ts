import type { ScreenSize } from './Screen';
import { getComponentPath, type Identity, type Props, type View } from './View';

const HEIGHT = 280;

interface KeyboardListeners {
  /** What happens to a field. */
  emit: (field: View, event: string, payload?: Props) => void;
  /** What React Native hears of the keyboard. */
  announce: (event: string, payload: object) => void;
  onFault: (fault: string) => void;
}

/** What a field holds, by the event that told of it. */
interface TypedText {
  text: string;
  event: number;
  /** The script has put another text in its place. */
  replacedBy?: string;
}

/** Android's keyboard. The field that it types into has the focus, and keeps it when the back key hides the keyboard. */
export class Keyboard {
  private field?: View;
  private isUp = false;
  private events = 0;
  private typed = new WeakMap<Identity, TypedText>();

  constructor(
    private readonly screen: ScreenSize,
    private readonly tell: KeyboardListeners,
  ) {}

  private has = (field: View) => this.field?.identity === field.identity;

  private announce(event: string, height: number) {
    const { width, height: whole } = this.screen;
    const endCoordinates = { screenX: 0, screenY: whole - height, width, height };
    this.tell.announce(event, { duration: 0, easing: 'keyboard', endCoordinates });
  }

  private leave() {
    const { field } = this;
    this.field = undefined;
    this.endWord();
    if (field) this.tell.emit(field, 'topBlur');
  }

  focus(field: View) {
    if (!this.has(field)) {
      this.leave();
      this.field = field;
      this.tell.emit(field, 'topFocus');
    }
    if (!this.isUp) this.announce('keyboardDidShow', HEIGHT);
    this.isUp = true;
  }

  blur(field: View) {
    if (!this.has(field)) return;
    this.leave();
    this.hide();
  }

  type(field: View, text: string) {
    this.focus(field);
    this.events += 1;
    this.typed.set(field.identity, { text, event: this.events });
    this.tell.emit(field, 'topChange', { text, eventCount: this.events });
  }

  /** Whoever touches the screen or leaves the field has composed their word: then the script may put in another. */
  endWord() {
    this.typed = new WeakMap();
  }

  /**
   * The script sends a field its text. Another one is a rule of the field's, unless the typed one follows: then the field
   * was drawn late, and whoever composes a word loses it.
   */
  replace({ identity }: View, event: number, text: string) {
    const typed = this.typed.get(identity);
    // Android takes no text that is older than what was typed last.
    if (!typed || event < typed.event) return;
    if (text !== typed.text) typed.replacedBy = text;
    else if (typed.replacedBy !== undefined)
      this.tell.onFault(
        `"${typed.replacedBy}" is sent back while "${text}" is typed, in ${getComponentPath(identity.handle)}`,
      );
  }

  /** Answers whether there was one to hide. */
  hide(): boolean {
    const wasUp = this.isUp;
    this.isUp = false;
    if (wasUp) this.announce('keyboardDidHide', 0);
    return wasUp;
  }
}
