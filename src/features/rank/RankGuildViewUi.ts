/*
 * Lists guilds by strength, though each entry carries its leader's looks. In an entry `desc` is
 * the guild's name and `name` the leader's; the values are total power, level, members and their
 * limit. RankListUi handles the page, while this window rearranges the first one's panel and puts
 * the guild's name over the leader's.
 */
import { group, label } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { type Ranked, RankedPlayer } from '../../player/widgets/RankedPlayer';
import { rowsOf } from '../../player/widgets/RankPlate';
import { RankType } from './RankConst';
import { RankListUi } from './RankListUi';
import type { RankData, RankItemData } from './rankMessages';

interface RankedGuild extends Ranked {
  leader: string;
}

const GuildLineSkin = group({}, [
  label({ id: 'guildLeaderLab', styleName: 'bodySmall', wraps: false, fits: true, width: 236, height: 26 }),
]);

/** A guild in the list, with its leader's head: his name stands where others have their title. */
class GuildLine extends skinned(RankedPlayer, GuildLineSkin) {
  override show(guild: RankedGuild): void {
    super.show(guild);
    // Taken out of the layout too, as an invisible part would otherwise keep its place there.
    for (const part of [this.officeImg, this.titleImg]) part.visible = part.includeInLayout = false;
    this.guildLeaderLab.text = `团长:${guild.leader}`;
  }
}

/** There is more to tell of a guild than of a player. */
const FACTS = { ground: 198, head: 0.8, place: { x: 102, y: 52, width: 178, height: 136 } };

const GuildRow = rowsOf<RankedGuild, GuildLine>(GuildLine);

export class RankGuildViewUi extends RankListUi {
  protected readonly type = RankType.guild;
  protected readonly caption = '军团榜';
  /**
   * `leader` reads the incoming guild, so replacing `name` does not touch it: desc "Wei", val2 5
   * and name "Li" give "Wei 5级" led by "Li".
   */
  protected readonly rows = GuildRow<RankItemData>((guild) => ({
    ...guild,
    name: `${guild.desc} ${guild.val2}级`,
    leader: guild.name,
    value: `${guild.val1.dataNum}\n成员:${guild.val3}/${guild.val4}`,
  }));
  /**
   * An empty `desc` is taken to mean that the player has no guild.
   */
  protected readonly ownValue = ({ desc, self_val1 }: RankData): string =>
    desc ? `${desc}\n${self_val1.dataNum}` : '未加入军团';
  protected readonly firstValue = ({ name, val1, val2, val3, val4 }: RankItemData): string =>
    `团长：${name}\n等级：${val2}\n成员：${val3}/${val4}\n总战力：${val1.dataNum}`;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Must follow super, which has just set the panel to 172 because there are no cells. Now it is
    // 198 high and starts at 302 - 198 = 104.
    this.resizeInfo(FACTS.ground);
    this.item.scale = FACTS.head;
    Object.assign(this.valueLab, FACTS.place);
  }

  /** The guild is first, and its leader stands for it. */
  protected override showFirst(guild: RankItemData): void {
    // Goes first, because it writes the leader's name and the style of his office, both of which
    // are replaced below.
    super.showFirst(guild);
    this.officeImg.visible = this.officeImg.includeInLayout = false;
    this.nameLab.styleName = 'nameOnDark';
    this.nameLab.text = guild.desc;
  }
}
