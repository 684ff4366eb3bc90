import { BarChart } from './charts/BarChart/manifest';
import { PieChart } from './charts/PieChart/manifest';
import { ImageSlider } from './image-slider/ImageSlider/manifest';
import { Lottie } from './lottie/Lottie/manifest';
import { ActionButton } from './material-components/ActionButton/manifest';
import { AppBar } from './material-components/AppBar/manifest';
import { AvatarList } from './material-components/AvatarList/manifest';
import { Button } from './material-components/Button/manifest';
import { CardList } from './material-components/CardList/manifest';
import { ChipList } from './material-components/ChipList/manifest';
import { HorizontalImageList } from './material-components/HorizontalImageList/manifest';
import { Icon } from './material-components/Icon/manifest';
import { IconToggle } from './material-components/IconToggle/manifest';
import { ImageList } from './material-components/ImageList/manifest';
import { SimpleList } from './material-components/SimpleList/manifest';
import { TabNavigator } from './material-components/TabNavigator/manifest';
import { Stripe } from './payments/Stripe/manifest';
import { StripeConnect } from './payments/StripeConnect/manifest';
import { StripeMarketplace } from './payments/StripeMarketplace/manifest';
import { StripeSubscription } from './payments/StripeSubscription/manifest';
import { ProgressBar } from './progress-bar/ProgressBar/manifest';
import { QrCodeGenerator } from './qr-code-generator/QrCodeGenerator/manifest';
import { QrCodeScanner } from './qr-code-scanner/QrCodeScanner/manifest';
import { byLibrary } from './shared/byLibrary';
import { manifestOf } from './shared/manifestOf';

/** All kit components. `registry.ts` has a component for each, or the compiler asks for it. */
export const declarations = {
  ActionButton,
  AppBar,
  AvatarList,
  BarChart,
  Button,
  CardList,
  ChipList,
  HorizontalImageList,
  Icon,
  IconToggle,
  ImageList,
  ImageSlider,
  Lottie,
  PieChart,
  ProgressBar,
  QrCodeGenerator,
  QrCodeScanner,
  SimpleList,
  Stripe,
  StripeConnect,
  StripeMarketplace,
  StripeSubscription,
  TabNavigator,
};

/** What the runner knows of each kit component, by library and by name. */
export const libraryComponentManifests = byLibrary(declarations, name => manifestOf(declarations[name]));
