import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { GeolocationFunc } from '#/framework/function/place/GeolocationFunc';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';
import { page } from '#/framework/runtime/page/MbComponent';
import { MapView } from '#/platform/MapView';
import type { Place, Point } from '#/platform/places';

/** Picks a place near the user and hands it to whoever opened the screen. */
export default page({
  look: { pageBackgroundColor: 'white' },

  render() {
    const { callback } = this.getParams() ?? {};
    const confirm = (place?: Place) => {
      if (!place) return this.showHUD(t('Map_hintGettingLocation'), 'text', 1);
      callback?.(place);
      this.goBack();
    };
    return <PlacePicker confirm={confirm} />;
  },
});

function PlacePicker({ confirm }: { confirm: (place?: Place) => void }) {
  const [center, setCenter] = useState<Point>();
  const [location, setLocation] = useState<Point>();
  const [places, setPlaces] = useState<Place[]>([]);
  const [chosen, setChosen] = useState<Place>();

  useEffect(() => {
    let isHere = true;
    const locate = async () => {
      const position = await GeolocationFunc.getCurrentPosition();
      const { poiList } = await GeolocationFunc.reverseGeoCode(position.latitude, position.longitude);
      if (!isHere) return;
      setLocation(position);
      setCenter(position);
      setPlaces(poiList);
      setChosen(poiList[0]);
    };
    // Many phones do not know where they are: then the list stays empty.
    locate().catch(() => {});
    return () => void (isHere = false);
  }, []);

  /** Marks the user's place anew; the choice stays. */
  const findMe = () => GeolocationFunc.getCurrentPosition().then(setLocation, console.warn);

  return (
    <>
      <MbNavigationBar title={t('Map_title')} showBack rightItems={[{ title: t('common_confirm'), onPress: () => confirm(chosen) }]} />
      <View style={styles.map}>
        <MapView center={center} locationData={location} markers={chosen && [{ location: chosen, title: chosen.name }]} />
        <PressArea accessibilityLabel="我的位置" onPress={findMe} style={styles.me}>
          <Icon5 type="mi" name="my-location" size={22} color="#555" />
        </PressArea>
      </View>
      <FlatList
        data={places}
        keyExtractor={({ name, address }) => `${name} ${address}`}
        style={styles.list}
        renderItem={({ item }) => (
          <PressArea
            accessibilityState={{ selected: item === chosen }}
            onPress={() => {
              setChosen(item);
              setCenter(item);
            }}
            style={styles.place}
          >
            <View style={styles.words}>
              <Words size="medium" numberOfLines={1}>
                {item.name}
              </Words>
              <Words size="small" quiet numberOfLines={1}>
                {item.address}
              </Words>
            </View>
            {item === chosen && <Icon5 type="ii" name="checkmark" size={22} color={DefaultTheme.themeColor} />}
          </PressArea>
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  map: { flex: 3 },
  me: {
    position: 'absolute',
    left: 12,
    bottom: 20,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'white',
  },
  list: { flex: 1.4, backgroundColor: 'white' },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.lineColor,
  },
  words: { flex: 1, gap: 4 },
});
