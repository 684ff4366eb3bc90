/*
 * Shows SimpleList with pictures, with a search bar and empty, and CardList with a single card.
 * Small helpers build the values of an item, records adds the ids that a list item needs, and
 * Example draws the result. Nothing is loaded: all texts and pictures are fixed.
 */
import { CardList } from '../material-components/CardList/manifest';
import { SimpleList } from '../material-components/SimpleList/manifest';
import { Example } from './Example';
import { pictures } from './examplePictures';
import { act, records } from './records';

/**
 * `as const` keeps words such as 'image' and the icon's name as literal types; as plain strings
 * they wouldn't fit the props that name their choices.
 */
const notice = (title: string, date: string, image: number) => ({
  firstLine: { text: title },
  secondLine: { enabled: true, text: date },
  leftSection: { enabled: true, type: 'image', image } as const,
  rightSection: { enabled: true, icon: 'arrow-forward-ios', iconColor: '#bbbbbb' } as const,
  onPress: act,
});

/**
 * The second line has a text but is switched off, so this also shows that `enabled` decides and
 * not the text.
 */
const line = (text: string) => ({
  firstLine: { text },
  secondLine: { enabled: false, text: 'Subtitle' },
  onPress: act,
});

/**
 * records() without arguments is an empty array, the case that listEmptyState is for.
 */
export const Lists = () => (
  <>
    <Example
      of={SimpleList}
      title="pictures and two lines"
      props={{
        items: records(
          notice('会員限定キャンペーンのお知らせ', '2025/04/01', pictures.campaign),
          notice('営業時間変更のお知らせとゴールデンウィークのご案内', '2025/03/28', pictures.hours),
          notice('夏季休業のお知らせ', '2025/03/12', pictures.summer),
        ),
      }}
    />
    <Example
      of={SimpleList}
      title="one line, searched"
      props={{
        searchBar: { enabled: true, hasIcon: true, placeholderText: '店舗を探す' },
        items: records(line('Ostrel 青山'), line('Ostrel 名古屋'), line('Verdalis by Ostrel')),
      }}
    />
    <Example
      of={SimpleList}
      title="empty"
      props={{ items: records(), listEmptyState: { title: 'まだお知らせはありません' } }}
    />
  </>
);

/**
 * One item is enough here, so it is written in place; records still gives it an id, record-0.
 */
export const Cards = () => (
  <Example
    of={CardList}
    title="a member of staff"
    props={{
      cardStyles: { shadow: true, rounding: 8 },
      items: records({
        media: { enabled: true, image: pictures.hana, shape: 'square' },
        title: { enabled: true, text: '佐藤 はな' },
        subtitle: { enabled: true, text: 'トップスタイリスト' },
        body: {
          enabled: true,
          text: 'ショートとボブが得意です。毎日のお手入れが楽になるスタイルをご提案します。',
        },
        button1: {
          enabled: true,
          text: '指名して予約する',
          backgroundColor: '#222222',
          background: true,
          styles: { text: { color: '#ffffff' } },
          onPress: act,
        },
      }),
    }}
  />
);
