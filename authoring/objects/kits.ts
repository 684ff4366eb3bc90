import { AppBar } from '../../kits/material-components/AppBar/manifest';
import { Button } from '../../kits/material-components/Button/manifest';
import { ImageList } from '../../kits/material-components/ImageList/manifest';
import { TabNavigator } from '../../kits/material-components/TabNavigator/manifest';
import type { Actions } from '../actions';
import { kit, listKit } from './kit';

export const appBar = kit(AppBar, { height: 56 }, { pinned: 'top', side: 0 });
export const tabNavigator = kit(TabNavigator, { height: 56 }, { pinned: 'bottom', side: 0 });

const kitButton = kit(Button, { height: 44 });
type ButtonLook = Omit<Parameters<typeof kitButton>[0], 'text' | 'action'>;

export const button = (text: string, action: Actions | null, look: ButtonLook = {}) =>
  kitButton({
    type: 'contained',
    primaryColor: '@secondary',
    contrastColor: '@contrast:primaryColor',
    borderRadius: 4,
    upperCase: true,
    ...look,
    text,
    ...(action && { action }),
  });

export const imageList = listKit(ImageList, { height: 200, grows: true });
