import type { ScreenSize } from './Screen';
import type { Props, View } from './View';

const HEIGHT = 280;

interface Told {
  /** What happens to a field. */
  emit: (field: View, event: string, payload?: Props) => void;
  /** What React Native hears of the keyboard. */
  announce: (event: string, payload: object) => void;
}

/** Android's keyboard. The field that it types into has the focus, and keeps it when the back key hides the keyboard. */
export class Keyboard {
  private field?: View;
  private isUp = false;
  private typed = 0;

  constructor(
    private readonly screen: ScreenSize,
    private readonly tell: Told,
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
    this.typed += 1;
    this.tell.emit(field, 'topChange', { text, eventCount: this.typed });
  }

  /** Answers whether there was one to hide. */
  hide(): boolean {
    const wasUp = this.isUp;
    this.isUp = false;
    if (wasUp) this.announce('keyboardDidHide', 0);
    return wasUp;
  }
}
