/*
 * Shows a strip of pictures, one per screen width, with a row of dots below. Scrolling writes the
 * strip's offset into an animated value, and the dot widths are derived from it, so they follow
 * the finger without a React render.
 */
import { useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { MbImage } from '#/framework/components/picture/MbImage';
import { Words } from '#/framework/runtime/layout/Words';
import { page } from '#/framework/runtime/page/MbComponent';

/** Names of pictures on the project server. */
const pictures = ['spring-tea', 'honey', 'nuts', 'gifts', 'group-buy', 'curated'];

/** The dot of the picture in view is wider than the others, and hands that on while the strip scrolls. */
export default page({
  look: { pageBackgroundColor: 'white' },

  render: () => (
    <>
      <MbNavigationBar title="ScrollView动画1" />
      <Strip />
    </>
  ),
});

function Strip() {
  const { width } = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(0));
  // The offset counted in pictures: at a width of 360, an offset of 540 gives 1.5, halfway between
  // the second and the third.
  const place = Animated.divide(offset, width);
  return (
    <>
      <Animated.ScrollView
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: false })}
        style={styles.strip}
      >
        {pictures.map((name, index) => (
          <View key={name} style={{ width }}>
            <MbImage url={`sample/banners/${name}.webp`} style={styles.picture} />
            <Words size="medium" color="white" style={styles.caption}>
              {`图片${index + 1}`}
            </Words>
          </View>
        ))}
      </Animated.ScrollView>
      <View style={styles.dots}>
        {pictures.map((name, index) => {
          // A dot is 20 wide when its own picture is in view and 8 when a neighbour is. At 1.5 the
          // dots 1 and 2 are both 14, so the row keeps its total width while one hands over to the
          // other. Without the clamp, widths would run on past the range: dot 5 at place 0 would
          // get -40.
          const inputRange = [index - 1, index, index + 1];
          const widening = place.interpolate({ inputRange, outputRange: [8, 20, 8], extrapolate: 'clamp' });
          return <Animated.View key={name} style={[styles.dot, { width: widening }]} />;
        })}
      </View>
    </>
  );
}

/**
 * `flexGrow: 0` keeps the strip as high as its pictures, so the dots follow right below it. The
 * dots' widths are missing here because they are animated.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  picture: { width: '100%', aspectRatio: 1.95 },
  caption: { position: 'absolute', left: 12, bottom: 12, paddingHorizontal: 8, borderRadius: 4, backgroundColor: '#0009' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, padding: 16 },
  dot: { height: 8, borderRadius: 4, backgroundColor: '#888' },
});
