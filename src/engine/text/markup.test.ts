/*
 * Feeds label markup to the parser and compares the runs of text and style that come out.
 */
import { expect, it } from 'vitest';
import { escapeMarkup, parseMarkup, type TextRun } from './markup';

// Neighbours in the same style merge: both refused links leave no style, so x and y become one
// run. A closing tag that doesn't match the innermost open one stays as text. In the escaped name,
// &lt; becomes &amp;lt; and is decoded just once, which gives back what was written.
it.each<[string, string, TextRun[]]>([
  ['plain text', '刘备 < 关羽 & 张飞', [{ text: '刘备 < 关羽 & 张飞' }]],
  [
    'colours in all their writings',
    '<font color=\'#448822\'>a</font><font color=#CE4848>b</font><font color = "#ffffff" size=20 bold=true>c</font>',
    [
      { text: 'a', colour: '#448822' },
      { text: 'b', colour: '#ce4848' },
      { text: 'c', colour: '#ffffff', size: 20, bold: true },
    ],
  ],
  [
    'nested elements',
    '<font color=#8bff70><u><b>点击</b></u></font>查看',
    [{ text: '点击', colour: '#8bff70', underline: true, bold: true }, { text: '查看' }],
  ],
  [
    'links, only those that the game answers',
    '<a href="event:item_show,12">剑</a><a href=\'\'>x</a><a href="https://a.b">y</a>',
    [{ text: '剑', link: 'item_show,12' }, { text: 'xy' }],
  ],
  ['line feeds', 'a\n<b>b</b>', [{ text: 'a\n' }, { text: 'b', bold: true }]],
  [
    'broken and unknown markup as text',
    '<font color=#12>a</b><script>b</script><font',
    [{ text: 'a</b><script>b</script><font' }],
  ],
  [
    'escaped names',
    `<b>${escapeMarkup('<font color=#ff0000>&lt;坏</font>')}</b>`,
    [{ text: '<font color=#ff0000>&lt;坏</font>', bold: true }],
  ],
])('reads %s', (_, source, runs) => {
  expect(parseMarkup(source)).toEqual(runs);
});
