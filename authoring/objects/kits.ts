import { declarations } from '../../kits/manifests';
import type { Actions } from '../actions';
import type { AnimationName } from '../names';
import { kit, listKit } from './kitBuilder';

export { each } from './each';

const fixed = (height: number) => () => ({ height });
const atLeast = (height: number) => () => ({ height, grows: true });
const square = (width: number) => ({ height: width });

/** A finger needs this much. */
const TOUCHABLE = 44;

export const appBar = kit(declarations.AppBar, fixed(56), { pinned: 'top' });
export const tabNavigator = kit(declarations.TabNavigator, fixed(56), { pinned: 'bottom' });

const kitButton = kit(declarations.Button, fixed(TOUCHABLE));
type ButtonLook = Omit<Parameters<typeof kitButton>[0], 'text' | 'action'>;

export const button = (text: string, action: Actions | null, look: ButtonLook = {}) =>
  kitButton({
    type: 'contained',
    primaryColor: '@secondary',
    contrastColor: '@contrast:primaryColor',
    shadow: true,
    upperCase: true,
    ...look,
    text,
    ...(action && { action }),
  });

const kitIcon = kit(declarations.Icon, square);

/** As large as it is drawn; where it can be tapped, a finger fits on it. */
export const icon = (look: Parameters<typeof kitIcon>[0]) => {
  const drawn = typeof look.iconSize === 'number' ? look.iconSize : 24;
  return kitIcon({ width: look.onPress ? Math.max(drawn, TOUCHABLE) : drawn, ...look });
};

export const imageSlider = listKit(declarations.ImageSlider, width => ({ height: Math.round(width * 0.6) }), {
  side: 0,
});

const kitLottie = kit(declarations.Lottie, square);
type LottieLook = Omit<Parameters<typeof kitLottie>[0], 'name' | 'json'>;

/** An animation built into the app. */
export const lottie = (name: AnimationName, look: LottieLook = {}) => kitLottie({ ...look, name });

export const progressBar = kit(declarations.ProgressBar, fixed(8));
export const qrCodeGenerator = kit(declarations.QrCodeGenerator, square);
export const qrCodeScanner = kit(declarations.QrCodeScanner, square, { side: 0 });

export const stripeSubscription = kit(declarations.StripeSubscription, atLeast(140));

export const barChart = listKit(declarations.BarChart, atLeast(216));
export const pieChart = listKit(declarations.PieChart, atLeast(136));

export const cardList = listKit(declarations.CardList, atLeast(320));
export const horizontalImageList = listKit(declarations.HorizontalImageList, atLeast(340), { side: 0 });
export const imageList = listKit(declarations.ImageList, atLeast(200));
export const simpleList = listKit(declarations.SimpleList, atLeast(72), { side: 0 });
