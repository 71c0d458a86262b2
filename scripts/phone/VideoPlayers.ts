import type { Device } from './device';
import type { SharedObject } from './expoModules';

/** The players of films. They go on, whatever is in sight, until somebody stops them or lets them go. */
export class VideoPlayers {
  private readonly playing = new Set<SharedObject>();

  readonly answers: Device['answers'] = {
    'ExpoVideo.VideoPlayer.play': this.told((player) => void this.playing.add(player)),
    'ExpoVideo.VideoPlayer.pause': this.told((player) => void this.playing.delete(player)),
    'ExpoVideo.VideoPlayer.playing': this.told((player) => this.playing.has(player)),
  };

  private told(response: (player: SharedObject) => unknown) {
    return function (this: SharedObject) {
      return response(this);
    };
  }

  get isPlaying() {
    return [...this.playing].some(({ isReleased }) => !isReleased);
  }
}
