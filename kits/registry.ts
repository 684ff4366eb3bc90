import { lazily } from './shared/lazily';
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

/** The components of each installed library. Those with large libraries of their own are loaded when first drawn. */
export const libraries = {
  '@corvelapp/material-components': {
    ActionButton,
    AppBar,
    AvatarList,
    Button,
    CardList,
    ChipList,
    HorizontalImageList,
    Icon,
    IconToggle,
    ImageList,
    SimpleList,
    TabNavigator,
  },
  'image-slider': { ImageSlider },
  lottie: { Lottie: lazily(async () => (await import('./lottie/Lottie/Lottie')).Lottie) },
  'progress-bars-kit': { ProgressBar },
  'qr-code-generator': {
    QrCodeGenerator: lazily(
      async () => (await import('./qr-code-generator/QrCodeGenerator/QrCodeGenerator')).QrCodeGenerator,
    ),
  },
};
