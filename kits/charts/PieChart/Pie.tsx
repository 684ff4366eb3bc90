import Svg, { Circle, G, Line, Text } from 'react-native-svg';
import type { Slice } from './toSlices';

const SIDE = 136;
const RADIUS = SIDE / 2 - 1;
/** A circle drawn with a line as thick as this is filled to its middle. */
const MIDDLE = RADIUS / 2;
const AROUND = 2 * Math.PI * MIDDLE;
/** Smaller slices have no room for a text. */
const ROOMY = 0.08;

/** The slices clockwise from the top; a sand-coloured disc while there are none. */
export function Pie({ slices, font }: { readonly slices: readonly Slice[]; readonly font: string }) {
  const drawn = slices.filter(({ share }) => share > 0);
  return (
    <Svg width={SIDE} height={SIDE} viewBox={`${-SIDE / 2} ${-SIDE / 2} ${SIDE} ${SIDE}`} aria-hidden>
      <Circle r={RADIUS} fill="#f5f2ec" />
      <G rotation={-90}>
        {drawn.map(({ id, color, start, share }) => (
          <Circle
            key={id}
            r={MIDDLE}
            fill="none"
            stroke={color}
            strokeWidth={RADIUS}
            strokeDasharray={[share * AROUND, AROUND]}
            strokeDashoffset={-start * AROUND}
          />
        ))}
        {drawn.length > 1 &&
          drawn.map(({ id, start }) => (
            <Line key={id} x2={RADIUS} rotation={start * 360} stroke="#ffffff" strokeWidth={2} />
          ))}
      </G>
      <Circle r={RADIUS} fill="none" stroke="#757575" strokeWidth={1} />
      {drawn.map(({ id, start, share }) => {
        const angle = (start + share / 2) * 2 * Math.PI;
        const distance = drawn.length > 1 ? RADIUS * 0.72 : 0;
        return (
          share >= ROOMY && (
            <Text
              key={id}
              x={Math.sin(angle) * distance}
              y={-Math.cos(angle) * distance}
              textAnchor="middle"
              alignmentBaseline="central"
              fontFamily={font}
              fontSize={12}
              fontWeight="600"
              fill="#222222"
            >
              {Math.round(share * 100)}%
            </Text>
          )
        );
      })}
    </Svg>
  );
}
