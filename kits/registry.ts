import type { FunctionComponent } from 'react';
import { ImageSlider } from './image-slider/ImageSlider/ImageSlider';
import { ActionButton } from './material-components/ActionButton/ActionButton';
import { AppBar } from './material-components/AppBar/AppBar';
import { AvatarList } from './material-components/AvatarList/AvatarList';
import { Button } from './material-components/Button/Button';
import { CardList } from './material-components/CardList/CardList';
import { ChipList } from './material-components/ChipList/ChipList';
import { HorizontalImageList } from './material-components/HorizontalImageList/HorizontalImageList';
import { Icon } from './material-components/Icon/Icon';
import { IconToggle } from './material-components/IconToggle/IconToggle';
import { ImageList } from './material-components/ImageList/ImageList';
import { SimpleList } from './material-components/SimpleList/SimpleList';
import { TabNavigator } from './material-components/TabNavigator/TabNavigator';
import { ProgressBar } from './progress-bar/ProgressBar/ProgressBar';
import { declarations } from './manifests';
import { byLibrary } from './shared/byLibrary';
import { lazily } from '../ui/lazily';
import type { PropsOf } from './shared/manifest';

type Declarations = typeof declarations;
type Components = { readonly [Name in keyof Declarations]: FunctionComponent<PropsOf<Declarations[Name]>> };

/**
 * The component of each declaration, found when a screen first has one. Those with large libraries of their own are
 * loaded only then.
 */
export const components: Components = {
  get ActionButton() {
    return ActionButton;
  },
  get AppBar() {
    return AppBar;
  },
  get AvatarList() {
    return AvatarList;
  },
  BarChart: lazily(async () => (await import('./charts/BarChart/BarChart')).BarChart),
  get Button() {
    return Button;
  },
  get CardList() {
    return CardList;
  },
  get ChipList() {
    return ChipList;
  },
  get HorizontalImageList() {
    return HorizontalImageList;
  },
  get Icon() {
    return Icon;
  },
  get IconToggle() {
    return IconToggle;
  },
  get ImageList() {
    return ImageList;
  },
  get ImageSlider() {
    return ImageSlider;
  },
  Lottie: lazily(async () => (await import('./lottie/Lottie/Lottie')).Lottie),
  PieChart: lazily(async () => (await import('./charts/PieChart/PieChart')).PieChart),
  get ProgressBar() {
    return ProgressBar;
  },
  QrCodeGenerator: lazily(
    async () => (await import('./qr-code-generator/QrCodeGenerator/QrCodeGenerator')).QrCodeGenerator,
  ),
  QrCodeScanner: lazily(
    async () => (await import('./qr-code-scanner/QrCodeScanner/QrCodeScanner')).QrCodeScanner,
  ),
  get SimpleList() {
    return SimpleList;
  },
  Stripe: lazily(async () => (await import('./payments')).Stripe),
  StripeConnect: lazily(async () => (await import('./payments')).StripeConnect),
  StripeMarketplace: lazily(async () => (await import('./payments')).StripeMarketplace),
  StripeSubscription: lazily(async () => (await import('./payments')).StripeSubscription),
  get TabNavigator() {
    return TabNavigator;
  },
};

/** The same as the runner finds them: by library and by name. */
export const libraries = byLibrary(declarations, name => components[name]);
