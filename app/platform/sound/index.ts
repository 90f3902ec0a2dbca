/*
 * Keeps one player per sound name and reuses it, rewinding before each play because a finished
 * player stays at its end; failures stay silent.
 */
import { createAudioPlayer, type AudioPlayer } from 'expo-audio';
import scanned from '@/assets/sounds/scan_success.wav';
import type { Sound, SoundName } from './types';

const files: Readonly<Record<SoundName, number>> = { scanned };
const players = new Map<SoundName, AudioPlayer>();

export const sound: Sound = {
  play(name) {
    const player = players.get(name) ?? createAudioPlayer(files[name]);
    players.set(name, player);
    void player
      .seekTo(0)
      .then(() => player.play())
      .catch(() => undefined);
  },
};
