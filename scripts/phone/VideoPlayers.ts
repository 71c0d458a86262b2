import type { Device } from './device';
import type { SharedObject } from './expoModules';

/** Simulates Expo's video players. They keep playing on a covered screen until the app pauses or releases them. */
export class VideoPlayers {
  private readonly playing = new Set<SharedObject>();

  readonly nativeFunctions: Device['nativeFunctions'] = {
    'ExpoVideo.VideoPlayer.play': this.withPlayer((player) => void this.playing.add(player)),
    'ExpoVideo.VideoPlayer.pause': this.withPlayer((player) => void this.playing.delete(player)),
    'ExpoVideo.VideoPlayer.playing': this.withPlayer((player) => this.playing.has(player)),
  };

  private withPlayer(act: (player: SharedObject) => unknown) {
    return function (this: SharedObject) {
      return act(this);
    };
  }

  get isPlaying() {
    return [...this.playing].some(({ isReleased }) => !isReleased);
  }
}
