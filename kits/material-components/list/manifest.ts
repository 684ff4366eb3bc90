import { boolean, choice, color, group, icon, number, text } from '../../shared/manifest';

/** The background and the border of a card or of what lies on one. */
export const surface = {
  background: boolean(),
  backgroundColor: color(),
  border: boolean(),
  borderColor: color(),
  borderSize: number(),
  rounding: number(),
};

export const searchBar = () =>
  group({
    enabled: boolean(),
    placeholderText: text({ fontFamily: '@body', fontSize: 16 }),
    notFoundText: text({ fontFamily: '@body', fontSize: 14, color: '#757575', textAlignment: 'center' }),
    hasIcon: boolean(),
    icon: icon(),
    iconColor: color(),
    hasBorder: boolean(),
    borderColor: color(),
    borderSize: number(),
    rounding: number(),
    backgroundColor: color(),
    inputTextColor: color(),
    placeholderTextColor: color(),
  });

export const listHeader = () =>
  group({
    enabled: boolean(),
    header: text({ fontFamily: '@heading', fontSize: 24, fontWeight: '600', textAlignment: 'left' }),
  });

export const emptyState = () =>
  group({
    title: text({ fontFamily: '@heading', fontSize: 16, fontWeight: '600', textAlignment: 'center' }),
    subtitle: text({ fontFamily: '@body', fontSize: 14, color: '#757575', textAlignment: 'center' }),
    textTitleDisplay: choice('noText', 'text'),
  });
