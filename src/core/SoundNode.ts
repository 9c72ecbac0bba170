import type { Sound, SoundChannel } from '../engine/audio/Sound';

/** One loaded sound with everything that plays of it. */
export class SoundNode {
  private m_soundChannels: SoundChannel[] = [];
  private m_curMusic: SoundChannel | undefined;
  private m_outsideVol = 1;
  private m_isQuiet = false;

  constructor(private m_sound?: Sound) {}

  setSound(sound: Sound): void {
    this.stopAll();
    this.m_sound = sound;
  }

  private get m_curVol(): number {
    return this.m_isQuiet ? 0 : Math.min(Math.max(this.m_outsideVol, 0), 1);
  }

  playSound(playCount = 1): void {
    const channel = this.m_sound?.play(playCount, this.m_curVol, (ended) => {
      this.m_soundChannels = this.m_soundChannels.filter((one) => one !== ended);
    });
    if (channel) this.m_soundChannels.push(channel);
  }

  playMusic(): void {
    this.stopMusic();
    this.m_curMusic = this.m_sound?.play(0, this.m_curVol);
  }

  get isMusicPlaying(): boolean {
    return this.m_curMusic !== undefined;
  }

  stopMusic(): void {
    this.m_curMusic?.stop();
    this.m_curMusic = undefined;
  }

  stopVol(): void {
    this.m_isQuiet = true;
    this.applyVolume();
  }

  resumeVol(): void {
    this.m_isQuiet = false;
    this.applyVolume();
  }

  set volume(value: number) {
    this.m_outsideVol = value;
    this.applyVolume();
  }

  private applyVolume(): void {
    for (const channel of this.m_soundChannels) channel.volume = this.m_curVol;
    if (this.m_curMusic) this.m_curMusic.volume = this.m_curVol;
  }

  private stopAll(): void {
    for (const channel of this.m_soundChannels) channel.stop();
    this.m_soundChannels = [];
    this.stopMusic();
  }

  destroy(): void {
    this.stopAll();
    this.m_sound = undefined;
  }
}
