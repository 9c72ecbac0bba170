import { Sound } from '../engine/audio/Sound';
import { whenBack } from '../engine/resources/download';
import type { Need } from '../engine/resources/line';
import { EResHttpItemType, EResHttpType } from './resources/NResMgrConst';
import { ResMgr } from './resources/ResMgr';
import { Schedule } from './Schedule';
import { SoundNode } from './SoundNode';

interface HeroFreeSoundInfo {
  useObj: object;
  /** The voice that still loads for the window, 0 for none. */
  curModeld: number;
  loadModelIds: number[];
}

const MUSIC_PRE_PATH = 'assets/audio/music/';
const SOUND_PRE_PATH = 'assets/audio/sound/';

const voiceOf = (modelId: number) => `hero/${modelId}_f`;

/** Plays music and sounds by name. Both kinds start muted; the player's settings turn them on. */
export class SoundMgr {
  private static gSoundMgr: SoundMgr | undefined;

  static getInstance(): SoundMgr {
    return (this.gSoundMgr ??= new SoundMgr());
  }

  /** By full path. */
  private readonly m_soundsCache = new Map<string, SoundNode>();
  private readonly m_loadingSound = new Set<string>();
  private readonly m_musicCache = new Map<string, SoundNode>();
  private readonly m_loadingMusic = new Set<string>();
  private m_curMusicName = '';
  /** Stopped music doesn't begin when it arrives late. */
  private m_isMusicWanted = false;
  private readonly m_curGlobalSoundVol = 1;
  private readonly m_curGlobalMusicVol = 1;
  private m_isResumeSound = false;
  private m_isResumeMusic = false;
  private readonly m_skillSound = new Set<string>();
  private m_isResumeSkill = false;
  private m_heroFreeSoundInfo: HeroFreeSoundInfo[] = [];
  private m_ischeckFreeSound = false;

  private fixMusicUrl = (name: string) => `${MUSIC_PRE_PATH}${name}.m4a`;
  private fixSoundUrl = (name: string) => `${SOUND_PRE_PATH}${name}.m4a`;

  // ---- Sounds

  /** A sound that isn't loaded yet is fetched and heard from the next time on. */
  playSound(name: string, isSkill = false): void {
    const node = this.m_soundsCache.get(this.fixSoundUrl(name));
    if (node) node.playSound();
    else this.loadSound(name, isSkill);
  }

  loadSound(name: string, isSkill = false, need: Need = 'now'): void {
    const path = this.fixSoundUrl(name);
    if (this.m_soundsCache.has(path) || this.m_loadingSound.has(path)) return;
    this.m_loadingSound.add(path);
    this.load(path, need, (asset) => {
      const node = this.arrive(path, asset, this.m_loadingSound, this.m_soundsCache);
      if (!node) return;
      node.volume = this.m_curGlobalSoundVol;
      this.setAudible(node, this.m_isResumeSound && (!isSkill || this.m_isResumeSkill));
    });
  }

  private load(path: string, need: Need, arrived: (asset: unknown) => void): void {
    const { sound } = EResHttpItemType;
    ResMgr.getInstance().loadGameRemoteRes(path, EResHttpType.icon, sound, this, arrived, undefined, need);
  }

  /** Keeps what has come; gives it back when nobody waits for it any more. */
  private arrive(path: string, asset: unknown, loading: Set<string>, cache: Map<string, SoundNode>): SoundNode | undefined {
    const wanted = loading.delete(path);
    if (!(asset instanceof Sound)) return undefined;
    if (!wanted) {
      this.giveBack(path);
      return undefined;
    }
    this.drop(path, cache);
    const node = new SoundNode(asset);
    cache.set(path, node);
    return node;
  }

  private giveBack(path: string): void {
    ResMgr.getInstance().removeGameRemoteRes(path, this);
  }

  private drop(path: string, cache: Map<string, SoundNode>): boolean {
    const node = cache.get(path);
    if (!node) return false;
    cache.delete(path);
    node.destroy();
    this.giveBack(path);
    return true;
  }

  private setAudible(node: SoundNode, audible: boolean): void {
    if (audible) node.resumeVol();
    else node.stopVol();
  }

  isSoundInCache(name: string): boolean {
    return this.m_soundsCache.has(this.fixSoundUrl(name));
  }

  removeSoundCache(name: string): void {
    this.drop(this.fixSoundUrl(name), this.m_soundsCache);
  }

  quietSound(): void {
    this.m_isResumeSound = false;
    for (const node of this.m_soundsCache.values()) node.stopVol();
  }

  resumeSound(): void {
    this.m_isResumeSound = true;
    for (const node of this.m_soundsCache.values()) node.resumeVol();
    if (!this.m_isResumeSkill) this.quietAllSkillSound();
  }

  // ---- Music

  playMusic(name: string): void {
    const path = this.fixMusicUrl(name);
    const node = this.m_musicCache.get(path);
    if (path === this.m_curMusicName && node?.isMusicPlaying) return;
    if (path !== this.m_curMusicName) this.stopMusic();
    this.m_curMusicName = path;
    this.m_isMusicWanted = true;
    if (node) node.playMusic();
    else this.loadMusic(name);
  }

  loadMusic(name: string): void {
    const path = this.fixMusicUrl(name);
    if (this.m_musicCache.has(path) || this.m_loadingMusic.has(path)) return;
    this.m_loadingMusic.add(path);
    // Music is large, and nobody stands still until it is heard.
    this.load(path, 'later', (asset) => {
      const node = this.arrive(path, asset, this.m_loadingMusic, this.m_musicCache);
      if (!node) {
        whenBack(() => this.m_isMusicWanted && path === this.m_curMusicName && this.loadMusic(name));
        return;
      }
      node.volume = this.m_curGlobalMusicVol;
      this.setAudible(node, this.m_isResumeMusic);
      if (path === this.m_curMusicName && this.m_isMusicWanted) node.playMusic();
    });
  }

  stopMusic(): void {
    this.m_isMusicWanted = false;
    this.m_musicCache.get(this.m_curMusicName)?.stopMusic();
  }

  removeMusicCache(name: string): void {
    const path = this.fixMusicUrl(name);
    if (this.drop(path, this.m_musicCache) && path === this.m_curMusicName) this.m_curMusicName = '';
  }

  quietMusic(): void {
    this.m_isResumeMusic = false;
    for (const node of this.m_musicCache.values()) node.stopVol();
  }

  resumeMusic(): void {
    this.m_isResumeMusic = true;
    for (const node of this.m_musicCache.values()) node.resumeVol();
  }

  // ---- Skill sounds: thrown away after each fight

  playSkillSound(name: string): void {
    this.m_skillSound.add(name);
    this.playSound(name, true);
  }

  loadSkillSound(name: string, need: Need = 'now'): void {
    this.m_skillSound.add(name);
    this.loadSound(name, true, need);
  }

  private get loadedSkillSounds(): SoundNode[] {
    return [...this.m_skillSound].flatMap((name) => this.m_soundsCache.get(this.fixSoundUrl(name)) ?? []);
  }

  quietAllSkillSound(): void {
    this.m_isResumeSkill = false;
    if (this.m_isResumeSound) for (const node of this.loadedSkillSounds) node.stopVol();
  }

  resumeAllSkillSound(): void {
    this.m_isResumeSkill = true;
    if (this.m_isResumeSound) for (const node of this.loadedSkillSounds) node.resumeVol();
  }

  removeAllSkillSound(): void {
    for (const name of this.m_skillSound) {
      this.removeSoundCache(name);
      this.m_loadingSound.delete(this.fixSoundUrl(name));
    }
  }

  // ---- Voices of heroes, one at a time a window

  playHeroFreeSound(modelId: number, window: object | undefined): void {
    if (!window) return;
    let info = this.m_heroFreeSoundInfo.find(({ useObj }) => useObj === window);
    if (!info) this.m_heroFreeSoundInfo.push((info = { useObj: window, curModeld: 0, loadModelIds: [] }));
    for (const id of info.loadModelIds) this.removeSoundCache(voiceOf(id));
    if (info.curModeld) {
      this.removeSoundCache(voiceOf(info.curModeld));
      info.loadModelIds.push(info.curModeld);
      info.curModeld = 0;
    }
    if (this.isSoundInCache(voiceOf(modelId))) {
      this.playSound(voiceOf(modelId));
      info.loadModelIds.push(modelId);
      return;
    }
    this.loadSound(voiceOf(modelId));
    info.curModeld = modelId;
    if (this.m_ischeckFreeSound) return;
    this.m_ischeckFreeSound = true;
    Schedule.getInstance().addFrameCall(this.checkFreeSoundStatus, this);
  }

  private checkFreeSoundStatus(): void {
    const loading = this.m_heroFreeSoundInfo.filter(({ curModeld }) => curModeld !== 0);
    if (!loading.length) {
      this.m_ischeckFreeSound = false;
      Schedule.getInstance().removeFrameCall(this.checkFreeSoundStatus, this);
      return;
    }
    for (const info of loading) {
      if (!this.isSoundInCache(voiceOf(info.curModeld))) continue;
      this.playSound(voiceOf(info.curModeld));
      info.loadModelIds.push(info.curModeld);
      info.curModeld = 0;
    }
  }

  removeFreeSoundUse(window: object): void {
    const info = this.m_heroFreeSoundInfo.find(({ useObj }) => useObj === window);
    if (!info) return;
    this.m_heroFreeSoundInfo = this.m_heroFreeSoundInfo.filter((one) => one !== info);
    const awaited = this.m_heroFreeSoundInfo.map(({ curModeld }) => curModeld);
    for (const id of [...info.loadModelIds, info.curModeld]) {
      // Another window will play it, and give it back.
      if (awaited.includes(id)) continue;
      this.removeSoundCache(voiceOf(id));
      // One that is still on its way is given back when it comes.
      this.m_loadingSound.delete(this.fixSoundUrl(voiceOf(id)));
    }
  }
}
