import { useMemo, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { Tappable } from '../../../ui/tap/Tappable';
import type { PropsOf } from '../../shared/manifest';
import type { QrCodeGenerator as declaration } from './manifest';
import { modulesPath } from './modulesPath';

type Props = PropsOf<typeof declaration>;

/** What a code without a text leads to. */
const DEFAULT_CONTENT = 'https://example.com';
/** Of the saved picture, in pixels. */
const SAVED_SIDE = 720;

export function QrCodeGenerator({
  qrCodeContent,
  showQr,
  fgColor = '#000000',
  bgColor = '#FFFFFF',
  saveButton,
  _width,
}: Props) {
  const picture = useRef<Svg>(null);
  const content = qrCodeContent || DEFAULT_CONTENT;
  const { path, width } = useMemo(() => modulesPath(content), [content]);
  if (!showQr) return null;

  const readPicture = () =>
    new Promise<string>(resolve => {
      picture.current?.toDataURL(resolve, { width: SAVED_SIDE, height: SAVED_SIDE });
    });
  return (
    <View style={[styles.column, { width: _width }]}>
      <View role="img" aria-label={content}>
        <Svg ref={picture} width={_width} height={_width} viewBox={`0 0 ${width} ${width}`}>
          <Rect width={width} height={width} fill={bgColor} />
          <Path d={path} fill={fgColor} />
        </Svg>
      </View>
      {saveButton?.enabled && <SaveButton look={saveButton} readPicture={readPicture} />}
    </View>
  );
}

interface SaveButtonProps {
  readonly look: NonNullable<Props['saveButton']>;
  readonly readPicture: () => Promise<string>;
}

function SaveButton({ look, readPicture }: SaveButtonProps) {
  const { btnText, txtColor = '#ffffff', saveBtnClicked } = look;
  return (
    <Tappable
      action={saveBtnClicked && (async () => saveBtnClicked(await readPicture()))}
      style={[
        styles.button,
        {
          width: look.btnWidth,
          padding: look.btnPadding,
          borderRadius: look.btnRadius,
          backgroundColor: look.btnBG,
        },
      ]}
      spinner={{ place: 'instead', color: txtColor }}
    >
      <Text style={[look.styles?.btnText, { color: txtColor }]}>{btnText}</Text>
    </Tappable>
  );
}

const styles = StyleSheet.create({
  // A button wider than the code stands out on both sides alike.
  column: { alignItems: 'center' },
  button: { marginTop: 10 },
});
