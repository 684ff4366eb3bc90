import type { SocialMediaListAttributes } from '../../runner/definition/object';
import type { IconName } from '../../ui/icons/iconProps';
import type { Actions } from '../actions';
import type { Tables } from '../schema/datasource';
import { type RecordOf, recordOf, type Records } from '../values/records';
import { inRowOf, pick } from '../values/tableReference';
import { type Text, writeText } from '../values/text';
import type { FlagValue, Inclusion } from '../values/values';
import { type Common, describe, type ScreenObject, splitCommon, type Writer } from './object';
import { type PictureSource, writePicture } from './pictures';
import { writeProp } from './writeProp';

interface Button {
  readonly icon: IconName;
  readonly label?: Text;
  readonly color?: string;
  readonly tap: Actions;
}

/** Changes a record as soon as it is pressed. */
interface Toggle {
  readonly toggles: FlagValue | Inclusion;
  readonly icons: { readonly on: IconName; readonly off: IconName };
  readonly label?: Text;
  readonly color?: string;
  readonly whenOn?: Actions;
  readonly whenOff?: Actions;
}

type Slot = Button | Toggle;

interface Post {
  readonly picture?: PictureSource;
  /** Who, what and when: three lines at most. */
  readonly lines: readonly [Text, Text?, Text?];
  readonly menu?: Button;
  readonly caption?: Text;
  readonly image?: PictureSource;
  readonly counts?: readonly [Text, Text];
  readonly left: Slot;
  readonly secondLeft?: Slot;
  readonly right?: Slot;
  readonly button?: { readonly text: Text; readonly tap: Actions };
}

interface FeedLook extends Omit<Common, 'tap'> {
  readonly background?: NonNullable<SocialMediaListAttributes['background']>;
}

/** Shows every record as a post. */
export function feed<S extends Tables, T extends keyof S>(
  records: Records<S, T>,
  show: (row: RecordOf<S, T>) => Post,
  look: FeedLook = {},
): ScreenObject<'socialMediaList'> {
  const { common, own } = splitCommon(look);
  return describe({
    type: 'socialMediaList',
    common,
    shownWhile: records.shownWhile,
    size: () => ({ height: 400, grows: true }),
    write: writer => {
      const id = writer.newId();
      const items = writer.bind(records.read, { id, options: records.query.options });
      const post = show(recordOf(records.table, () => pick(records.table, inRowOf(id))));
      const background = { color: '@background', border: true, borderColor: '#e0e0e0', borderRadius: 8 };
      return {
        attributes: { items, background: { ...background, ...own.background }, ...writePost(post, writer) },
      };
    },
  });
}

function writePost(post: Post, writer: Writer) {
  const { lines, menu, counts, button } = post;
  const text = (value: Text | undefined) => value && writeText(value, writer);
  const picture = (source: PictureSource | undefined) => source && writePicture(source, writer);
  return {
    header: {
      profilePicture: picture(post.picture),
      text1: text(lines[0]),
      text2: text(lines[1]),
      text3: text(lines[2]),
      rightIcon1Enabled: menu !== undefined,
      rightIcon1: menu?.icon,
      rightIcon1Color: menu?.color,
      onPressRightIcon1: menu && writer.act(menu.tap),
    },
    content: { topCaption: text(post.caption), contentImage: picture(post.image) },
    bottomText: { enabled: counts !== undefined, leftText: text(counts?.[0]), rightText: text(counts?.[1]) },
    buttons: {
      ...writeSlot('leftIcon1', post.left, writer),
      enableLeftIcon2: post.secondLeft !== undefined,
      ...writeSlot('leftIcon2', post.secondLeft, writer),
      enableRightIcon: post.right !== undefined,
      ...writeSlot('rightIcon', post.right, writer),
      enableBottomButton: button !== undefined,
      bottomButtonColor: '@secondary',
      bottomButtonText: text(button?.text),
      onPressBottomButton: button && writer.act(button.tap),
    },
  };
}

function writeSlot(name: string, slot: Slot | undefined, writer: Writer) {
  if (!slot) return {};
  const { label, color = '#353535' } = slot;
  const written = { [`${name}Label`]: label && writeText(label, writer) };
  if ('tap' in slot) {
    const press = `onPress${name.charAt(0).toUpperCase()}${name.slice(1)}`;
    const button = { [name]: slot.icon, [`${name}Color`]: color, [press]: writer.act(slot.tap) };
    return { ...written, ...button, [`${name}Type`]: 'icon' };
  }
  const { toggles, icons, whenOn, whenOff } = slot;
  return {
    ...written,
    [`${name}Type`]: 'toggle',
    [`${name}Input`]: writeProp({ type: 'boolean', role: 'autosaveInput' }, toggles, writer),
    [`${name}ActiveIcon`]: icons.on,
    [`${name}InactiveIcon`]: icons.off,
    [`${name}ActiveColor`]: color,
    [`${name}InactiveColor`]: '#757575',
    [`${name}ActiveActions`]: whenOn && writer.act(whenOn),
    [`${name}InactiveActions`]: whenOff && writer.act(whenOff),
  };
}
