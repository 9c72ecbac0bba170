import { group, image, label } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

const SIZE = { width: 84, height: 116 };

const GuildFlagSkin = group(SIZE, [
  image({ id: 'cloth', ...SIZE }),
  label({
    id: 'words',
    styleName: 'nameOnPicture',
    size: 27,
    lineSpacing: -4,
    align: 'center',
    verticalAlign: 'middle',
    x: 22,
    y: 18,
    width: 40,
    height: 74,
  }),
]);

/** A guild's banner with its two letters, one below the other. */
class GuildFlag extends skinned(Group, GuildFlagSkin) {
  show(flagId: number, words: string): void {
    this.cloth.source = flagId ? `qizhi${flagId}` : undefined;
    this.words.text = [...words].slice(0, 2).join('\n');
  }
}

export const guildFlag = element(GuildFlag);
