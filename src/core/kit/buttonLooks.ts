import type { ButtonLook } from '../../engine/ui/Button';

/** The house's buttons, by what a tap on them means. The letters end before the gems at both sides. */
const letters = (kind: 'gold' | 'red' | 'jade', style: string, size = '', labelMargin = 28): ButtonLook => ({
  up: `btn_${kind}${size}`,
  down: `btn_${kind}${size}_down`,
  disabled: `btn_off${size}`,
  labelStyle: style,
  disabledLabelStyle: 'buttonOff',
  labelY: -3,
  labelMargin,
});

export const buttonLooks = {
  /** The thing to do next; one on a screen. */
  gold: letters('gold', 'buttonGold'),
  goldBig: letters('gold', 'buttonGoldBig', '_big'),
  goldSmall: letters('gold', 'buttonGold', '_small', 12),
  /** Fight or spend. */
  red: letters('red', 'buttonRed'),
  redBig: letters('red', 'buttonRed', '_big'),
  redSmall: letters('red', 'buttonRed', '_small', 12),
  /** Everything else. */
  jade: letters('jade', 'buttonJade'),
  jadeBig: letters('jade', 'buttonJade', '_big'),
  jadeSmall: letters('jade', 'buttonJade', '_small', 12),
  tab: {
    up: 'tab_off',
    selected: 'tab_on',
    disabled: 'tab_on',
    labelStyle: 'tabOff',
    selectedLabelStyle: 'tabOn',
    disabledLabelStyle: 'tabOn',
    labelY: -2,
    labelMargin: 12,
  },
  check: { up: 'check_off', selected: 'check_on' },
} satisfies Record<string, ButtonLook>;
