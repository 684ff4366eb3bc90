import type { Coordinates } from '../../runner/definition/record';

type Named = readonly [ja: string, en: string];

export interface Place {
  readonly name: Named;
  readonly address: Named;
  readonly coordinates: Coordinates;
}

const place = (name: Named, address: Named, latitude: number, longitude: number): Place => ({
  name,
  address,
  coordinates: { latitude, longitude },
});

/** All that the place search of this server knows. */
export const places: readonly Place[] = [
  place(
    ['東京駅', 'Tokyo Station'],
    ['東京都千代田区丸の内1丁目', 'Marunouchi, Chiyoda, Tokyo'],
    35.6812,
    139.7671,
  ),
  place(['新宿駅', 'Shinjuku Station'], ['東京都新宿区新宿3丁目', 'Shinjuku, Tokyo'], 35.6896, 139.7006),
  place(
    ['渋谷駅', 'Shibuya Station'],
    ['東京都渋谷区道玄坂1丁目', 'Dogenzaka, Shibuya, Tokyo'],
    35.658,
    139.7016,
  ),
  place(
    ['表参道駅', 'Omotesando Station'],
    ['東京都港区北青山3丁目', 'Kita-Aoyama, Minato, Tokyo'],
    35.6652,
    139.7123,
  ),
  place(['上野公園', 'Ueno Park'], ['東京都台東区上野公園', 'Uenokoen, Taito, Tokyo'], 35.7156, 139.7745),
  place(['浅草寺', 'Senso-ji'], ['東京都台東区浅草2丁目', 'Asakusa, Taito, Tokyo'], 35.7148, 139.7967),
  place(
    ['横浜駅', 'Yokohama Station'],
    ['神奈川県横浜市西区高島2丁目', 'Takashima, Nishi, Yokohama'],
    35.4658,
    139.6223,
  ),
  place(['鎌倉駅', 'Kamakura Station'], ['神奈川県鎌倉市御成町', 'Onarimachi, Kamakura'], 35.319, 139.5503),
  place(
    ['名古屋駅', 'Nagoya Station'],
    ['愛知県名古屋市中村区名駅1丁目', 'Meieki, Nakamura, Nagoya'],
    35.1709,
    136.8815,
  ),
  place(
    ['名古屋城', 'Nagoya Castle'],
    ['愛知県名古屋市中区本丸', 'Honmaru, Naka, Nagoya'],
    35.1856,
    136.8997,
  ),
  place(['京都駅', 'Kyoto Station'], ['京都府京都市下京区東塩小路町', 'Shimogyo, Kyoto'], 34.9858, 135.7588),
  place(
    ['清水寺', 'Kiyomizu-dera'],
    ['京都府京都市東山区清水1丁目', 'Kiyomizu, Higashiyama, Kyoto'],
    34.9949,
    135.785,
  ),
  place(['大阪駅', 'Osaka Station'], ['大阪府大阪市北区梅田3丁目', 'Umeda, Kita, Osaka'], 34.7025, 135.4959),
  place(['大阪城', 'Osaka Castle'], ['大阪府大阪市中央区大阪城', 'Osakajo, Chuo, Osaka'], 34.6873, 135.5262),
  place(['札幌駅', 'Sapporo Station'], ['北海道札幌市北区北6条西4丁目', 'Kita, Sapporo'], 43.0687, 141.3508),
  place(
    ['仙台駅', 'Sendai Station'],
    ['宮城県仙台市青葉区中央1丁目', 'Chuo, Aoba, Sendai'],
    38.2601,
    140.8824,
  ),
  place(
    ['広島駅', 'Hiroshima Station'],
    ['広島県広島市南区松原町', 'Matsubaracho, Minami, Hiroshima'],
    34.3978,
    132.4752,
  ),
  place(
    ['博多駅', 'Hakata Station'],
    ['福岡県福岡市博多区博多駅中央街', 'Hakata, Fukuoka'],
    33.5897,
    130.4207,
  ),
];
