import { ImageSlider } from '../../kits/image-slider/ImageSlider/manifest';
import { Lottie } from '../../kits/lottie/Lottie/manifest';
import { AppBar } from '../../kits/material-components/AppBar/manifest';
import { Button } from '../../kits/material-components/Button/manifest';
import { CardList } from '../../kits/material-components/CardList/manifest';
import { HorizontalImageList } from '../../kits/material-components/HorizontalImageList/manifest';
import { Icon } from '../../kits/material-components/Icon/manifest';
import { ImageList } from '../../kits/material-components/ImageList/manifest';
import { SimpleList } from '../../kits/material-components/SimpleList/manifest';
import { TabNavigator } from '../../kits/material-components/TabNavigator/manifest';
import { ProgressBar } from '../../kits/progress-bar/ProgressBar/manifest';
import { QrCodeGenerator } from '../../kits/qr-code-generator/QrCodeGenerator/manifest';
import type { Actions } from '../actions';
import { kit, listKit } from './kitBuilder';

const fixed = (height: number) => () => ({ height });
const atLeast = (height: number) => () => ({ height, grows: true });
const square = (width: number) => ({ height: width });

/** A finger needs this much. */
const TOUCHABLE = 44;

export const appBar = kit(AppBar, fixed(56), { pinned: 'top' });
export const tabNavigator = kit(TabNavigator, fixed(56), { pinned: 'bottom' });

const kitButton = kit(Button, fixed(TOUCHABLE));
type ButtonLook = Omit<Parameters<typeof kitButton>[0], 'text' | 'action'>;

export const button = (text: string, action: Actions | null, look: ButtonLook = {}) =>
  kitButton({
    type: 'contained',
    primaryColor: '@secondary',
    contrastColor: '@contrast:primaryColor',
    borderRadius: 4,
    shadow: true,
    upperCase: true,
    ...look,
    text,
    ...(action && { action }),
  });

const kitIcon = kit(Icon, square);

/** As large as it is drawn; where it can be tapped, a finger fits on it. */
export const icon = (look: Parameters<typeof kitIcon>[0]) => {
  const drawn = typeof look.iconSize === 'number' ? look.iconSize : 24;
  return kitIcon({ width: look.onPress ? Math.max(drawn, TOUCHABLE) : drawn, ...look });
};

export const imageSlider = listKit(ImageSlider, width => ({ height: Math.round(width * 0.6) }), { side: 0 });
export const lottie = kit(Lottie, square);
export const progressBar = kit(ProgressBar, fixed(8));
export const qrCodeGenerator = kit(QrCodeGenerator, square);

export const cardList = listKit(CardList, atLeast(320));
export const horizontalImageList = listKit(HorizontalImageList, atLeast(340), { side: 0 });
export const imageList = listKit(ImageList, atLeast(200));
export const simpleList = listKit(SimpleList, atLeast(72), { side: 0 });
