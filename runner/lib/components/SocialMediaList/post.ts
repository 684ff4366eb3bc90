import type {
  AutosaveValue,
  KitAction,
  ResolvedImage,
  ResolvedListItem,
  ResolvedTextStyle,
} from '../../../definition/kit';

interface Styled {
  readonly styles?: Readonly<Record<string, ResolvedTextStyle | undefined>>;
}

/** One record of a feed, with what the manifest declares. */
export interface Post extends ResolvedListItem {
  readonly header: Styled & {
    readonly profilePicture?: ResolvedImage;
    readonly text1?: string;
    readonly text2?: string;
    readonly text3?: string;
    readonly rightIcon1Enabled?: boolean;
    readonly rightIcon1?: string;
    readonly rightIcon1Color?: string;
    readonly onPressRightIcon1?: KitAction;
    readonly rightIcon2Enabled?: boolean;
    readonly rightIcon2?: string;
    readonly rightIcon2Color?: string;
    readonly onPressRightIcon2?: KitAction;
  };
  readonly content: Styled & { readonly topCaption?: string; readonly contentImage?: ResolvedImage };
  readonly bottomText: Styled & {
    readonly enabled?: boolean;
    readonly leftText?: string;
    readonly rightText?: string;
  };
  readonly buttons: Styled & {
    readonly leftIcon1Label?: string;
    readonly enableLeftIcon2?: boolean;
    readonly leftIcon2Label?: string;
    readonly enableRightIcon?: boolean;
    readonly enableBottomButton?: boolean;
    readonly bottomButtonColor?: string;
    readonly bottomButtonText?: string;
    readonly onPressBottomButton?: KitAction;
    /** The props of the three slots, whose names begin with the slot's: see `getSlot`. */
    readonly [slotProp: string]: unknown;
  };
}

/** One button of the bar below a post: a plain icon, or one that switches something on and off. */
export interface Slot extends SlotLook {
  readonly isToggle: boolean;
  readonly input: AutosaveValue<boolean> | undefined;
  readonly on: SlotLook;
  readonly off: SlotLook;
}

interface SlotLook {
  readonly icon: string | undefined;
  readonly color: string | undefined;
  readonly action: KitAction | undefined;
}

export function getSlot(buttons: Post['buttons'], name: 'leftIcon1' | 'leftIcon2' | 'rightIcon'): Slot {
  const read = (icon: string, color: string, action: string): SlotLook => ({
    icon: buttons[icon] as string | undefined,
    color: buttons[color] as string | undefined,
    action: buttons[action] as KitAction | undefined,
  });
  return {
    ...read(name, `${name}Color`, `onPress${name.charAt(0).toUpperCase()}${name.slice(1)}`),
    isToggle: buttons[`${name}Type`] !== 'icon',
    input: buttons[`${name}Input`] as AutosaveValue<boolean> | undefined,
    on: read(`${name}ActiveIcon`, `${name}ActiveColor`, `${name}ActiveActions`),
    off: read(`${name}InactiveIcon`, `${name}InactiveColor`, `${name}InactiveActions`),
  };
}
