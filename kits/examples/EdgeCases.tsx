import { ImageSlider } from '../image-slider/ImageSlider/manifest';
import { AppBar } from '../material-components/AppBar/manifest';
import { Button } from '../material-components/Button/manifest';
import { CardList } from '../material-components/CardList/manifest';
import { ChipList } from '../material-components/ChipList/manifest';
import { HorizontalImageList } from '../material-components/HorizontalImageList/manifest';
import { ImageList } from '../material-components/ImageList/manifest';
import { SimpleList } from '../material-components/SimpleList/manifest';
import { TabNavigator } from '../material-components/TabNavigator/manifest';
import { Example } from './Example';
import { pictures } from './examplePictures';
import { act, records } from './records';

const text = '年末年始の営業時間とご予約受付についての大切なお知らせです。かならず最後までお読みください。';
const address = 'https://www.example.com/salon/aoyama/reservation/an-address-without-any-break';
const enabled = true;
const icon = (name: 'arrow-back-ios' | 'dehaze' | 'search') => ({ enabled, icon: name, action: act });
const tab = (label: string) => ({ enabled, label, icon: 'home', action: act }) as const;

/** Long texts, missing pictures, many records: nothing may be cut off, overlap or push something out. */
export const EdgeCases = () => (
  <>
    <Example
      of={AppBar}
      title="a title that fits in no size"
      height={64}
      isCut
      props={{
        v2: true,
        backgroundColor: '#ffffff',
        color: '#222222',
        title: { text, align: 'center' },
        leftIcon: icon('arrow-back-ios'),
        rightIcon1: icon('dehaze'),
        rightIcon2: icon('search'),
      }}
    />
    <Example
      of={TabNavigator}
      title="five long labels"
      height={56}
      isCut
      props={{
        backgroundColor: '#222222',
        activeColor: '#ffffff',
        activeTab: 'tab1',
        tab0: tab('ホームページ'),
        tab1: tab('クーポン一覧と履歴'),
        tab2: tab('メニュー'),
        tab3: tab('お知らせ一覧'),
        tab4: tab('マイページ設定'),
      }}
    />
    <Example of={Button} title="without a break" height={44} width={240} props={{ text: address }} />
    <Example
      of={ImageSlider}
      title="60 pictures, every third missing"
      height={200}
      props={{
        dots: { enabled, position: 'inside', activeColor: '#ffffff', inactiveColor: '#dddddd' },
        images: records(
          ...Array.from({ length: 60 }, (_, index) => (index % 3 ? { image: pictures.hours } : {})),
        ),
      }}
    />
    <Example
      of={SimpleList}
      title="long lines"
      props={{
        items: records(
          {
            firstLine: { text, titleLineNum: 2 },
            secondLine: { enabled, text, subtitleLineNum: 2 },
            leftSection: { enabled },
            rightSection: { enabled, icon: 'arrow-forward-ios' } as const,
            onPress: act,
          },
          { firstLine: { text: address }, secondLine: { enabled, text: address }, onPress: act },
        ),
      }}
    />
    <Example
      of={HorizontalImageList}
      title="long, and without a picture"
      props={{
        imageChild: { imageSize: 200 },
        imageList: records(
          { bottomBarText: { enabled, bbTitle: text, bbSubtitle: text }, clickActions: act },
          { bottomBarText: { enabled, bbTitle: 'はな' }, image: pictures.hana, clickActions: act },
        ),
      }}
    />
    <Example
      of={ChipList}
      title="long"
      props={{ items: records({ text, onPress: act }, { text: address, onPress: act }) }}
    />
    <Example
      of={ImageList}
      title="three columns"
      props={{
        columnCount: 3,
        items: records(
          ...Array.from({ length: 5 }, () => ({
            title: { enabled, text, subtitle: text, subtitlePosition: 'below' } as const,
            iconButton: { enabled, icon: 'favorite', position: 'bottom', onPress: act } as const,
          })),
        ),
      }}
    />
    <Example
      of={CardList}
      title="two columns"
      props={{
        columnCount: 2,
        cardStyles: { shadow: true },
        items: records(
          ...Array.from({ length: 3 }, () => ({
            media: { enabled },
            title: { enabled, text },
            body: { enabled, text: address },
            icon1: { enabled, icon: 'favorite', color: '#222222', onPress: act } as const,
            button1: { enabled, text: 'メニューをすべて見る', border: true, onPress: act },
          })),
        ),
      }}
    />
  </>
);
