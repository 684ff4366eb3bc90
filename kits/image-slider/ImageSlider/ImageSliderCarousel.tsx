/*
 * Joins the parts of the slider. usePaging holds the page on show, and arrows, dots and the timer
 * all change it through goTo. Whatever a member does also restarts the wait, so that the page
 * doesn't turn right after a tap or swipe.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Arrow } from './Arrow';
import { Dots } from './Dots';
import type { ImageSliderProps, Pictures } from './manifest';
import { Numbers } from './Numbers';
import { Pages } from './Pages';
import { useAutoplay } from './useAutoplay';
import { usePaging, type Size } from './usePaging';

interface Props extends ImageSliderProps {
  readonly images: Pictures;
  readonly size: Size;
}

/**
 * Stands in only when dots are absent altogether; dots that are given in part aren't filled up
 * from here.
 */
const dotsBelow = { enabled: true, showDots: true, position: 'outside', rounding: 12 } as const;
const STRIP = 40;

/** The pictures with their arrows and a mark of which one is on show. */
export function ImageSliderCarousel(props: Props) {
  const { images, size, dots = dotsBelow, arrows = {}, autoplay = {}, topScreen, _fonts } = props;
  const last = images.length - 1;

  // The number itself means nothing: each change tells useAutoplay to begin its wait anew.
  const [wait, setWait] = useState(0);
  const restartWait = () => setWait(count => count + 1);
  const { page, goTo, scrollProps } = usePaging({
    count: images.length,
    width: size.width,
    onHandle: restartWait,
    // The page may have no scrollAction, and nobody waits for the one it has.
    onTurn: next => void images[next]?.scrollAction?.(next),
  });
  // 0 when autoplay is off, has no time or the screen is covered.
  const seconds = autoplay.enabled && topScreen ? (autoplay.autoplayTime ?? 0) : 0;
  // After the last comes the first: with three pictures, page 2 goes to 0.
  useAutoplay({ seconds, wait, onTurn: () => goTo(page === last ? 0 : page + 1) });
  const choose = async (next: number) => {
    restartWait();
    goTo(next);
  };

  const { endScrollAction } = arrows;
  // For the right arrow on the last picture. Without an endScrollAction this is undefined, and the
  // arrow is drawn as having nowhere to go.
  const goOn =
    endScrollAction &&
    (async () => {
      restartWait();
      await endScrollAction();
    });

  // Dots that aren't inside take their strip from the pictures: 260 leaves 220. The arrows get the
  // same height and so stay centred on the picture.
  const height = dots.enabled && dots.position !== 'inside' ? size.height - STRIP : size.height;
  return (
    <>
      <Pages images={images} page={page} size={{ width: size.width, height }} scrollProps={scrollProps} />
      {arrows.enabled && (
        <View style={[styles.over, styles.arrows, { height }]}>
          <Arrow
            look={arrows}
            icon={arrows.leftIcon}
            accessibleName={`${Math.max(1, page)}/${images.length}`}
            action={page > 0 ? () => choose(page - 1) : undefined}
          />
          <Arrow
            look={arrows}
            icon={arrows.rightIcon}
            accessibleName={`${Math.min(images.length, page + 2)}/${images.length}`}
            action={page < last ? () => choose(page + 1) : goOn}
          />
        </View>
      )}
      {dots.enabled && (
        <View style={[styles.over, styles.strip]}>
          {dots.showDots === false ? (
            <Numbers page={page} count={images.length} look={dots} font={_fonts.body} />
          ) : (
            <Dots page={page} count={images.length} look={dots} onChoose={choose} />
          )}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  over: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', pointerEvents: 'box-none' },
  arrows: { top: 0, alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 8 },
  strip: { bottom: 0, height: STRIP, alignItems: 'center', justifyContent: 'center' },
});
