import type { FunctionComponent } from 'react';
import { ImageSlider } from './image-slider/ImageSlider/ImageSlider';
import { Lottie } from './lottie/Lottie/Lottie';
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
import { foreseen, lazily } from '../ui/lazily';
import type { PropsOf } from './shared/manifest';

type Declarations = typeof declarations;
type Components = {
  readonly [Name in keyof Declarations]: () => FunctionComponent<PropsOf<Declarations[Name]>>;
};

/** The component of each declaration. Those with large libraries of their own are loaded apart from the app. */
const components: Components = {
  ActionButton: () => ActionButton,
  AppBar: () => AppBar,
  AvatarList: () => AvatarList,
  BarChart: () => lazily(async () => (await import('./charts/BarChart/BarChart')).BarChart),
  Button: () => Button,
  CardList: () => CardList,
  ChipList: () => ChipList,
  HorizontalImageList: () => HorizontalImageList,
  Icon: () => Icon,
  IconToggle: () => IconToggle,
  ImageList: () => ImageList,
  ImageSlider: () => ImageSlider,
  Lottie: () => Lottie,
  PieChart: () => lazily(async () => (await import('./drawings')).PieChart),
  ProgressBar: () => ProgressBar,
  QrCodeGenerator: () => lazily(async () => (await import('./drawings')).QrCodeGenerator),
  QrCodeScanner: () =>
    foreseen(async () => (await import('./qr-code-scanner/QrCodeScanner/QrCodeScanner')).QrCodeScanner),
  SimpleList: () => SimpleList,
  Stripe: () => lazily(async () => (await import('./payments')).Stripe),
  StripeConnect: () => lazily(async () => (await import('./payments')).StripeConnect),
  StripeMarketplace: () => lazily(async () => (await import('./payments')).StripeMarketplace),
  StripeSubscription: () => lazily(async () => (await import('./payments')).StripeSubscription),
  TabNavigator: () => TabNavigator,
};

/** The same as the runner finds them: by library and by name. */
export const libraries = byLibrary(declarations, name => components[name]());
