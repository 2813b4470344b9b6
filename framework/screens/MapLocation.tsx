/*
 * Lets the user pick a place from a map and a list. Once mounted, the picker asks for the
 * position, then for the places around it, and chooses the first. A tap in the list changes the
 * choice and moves the map; the confirm button hands the choice to the `callback` parameter and
 * goes back.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { t } from '#/framework/core/i18n';
import { GeolocationFunc } from '#/framework/function/place/GeolocationFunc';
import { page } from '#/framework/runtime/page/MbComponent';
import { MapWithMe } from '#/framework/screens/map/MapWithMe';
import { PlaceList } from '#/framework/screens/map/PlaceList';
import type { Place, Point } from '#/platform/places';

/** Picks a place near the user and hands it to whoever opened the screen. */
export default page({
  look: { pageBackgroundColor: 'white' },

  render() {
    const { callback } = this.getParams() ?? {};
    const confirm = (place?: Place) => {
      // Nothing is chosen while the position is being sought, or when no place was found; the
      // screen then stays open with a short hint.
      if (!place) return this.showHUD(t('Map_hintGettingLocation'), 'text', 1);
      callback?.(place);
      this.goBack();
    };
    return <PlacePicker confirm={confirm} />;
  },
});

function PlacePicker({ confirm }: { confirm: (place?: Place) => void }) {
  // Separate from `location`: the map's centre follows the chosen place, while the location
  // remains where the user is.
  const [center, setCenter] = useState<Point>();
  const [location, setLocation] = useState<Point>();
  const [places, setPlaces] = useState<Place[]>([]);
  const [chosen, setChosen] = useState<Place>();
  const [isLocating, setLocating] = useState(true);

  useEffect(() => {
    let isHere = true;
    const locate = async () => {
      const position = await GeolocationFunc.getCurrentPosition();
      const { poiList } = await GeolocationFunc.reverseGeoCode(position.latitude, position.longitude);
      // One check after both waits is enough, since no state is set between them. It drops an
      // answer that comes after the screen has closed.
      if (!isHere) return;
      setLocation(position);
      setCenter(position);
      setPlaces(poiList);
      // Undefined for an empty list, so confirming then gives the hint.
      setChosen(poiList[0]);
    };
    // Many phones do not know where they are: then the list stays empty.
    locate().catch(() => {}).finally(() => setLocating(false));
    return () => void (isHere = false);
  }, []);

  return (
    <>
      <MbNavigationBar title={t('Map_title')} showBack rightItems={[{ title: t('common_confirm'), onPress: () => confirm(chosen) }]} />
      <MapWithMe
        center={center}
        markers={chosen && [{ location: chosen, title: chosen.name }]}
        here={location}
        // The chosen place stays chosen when the user is found again.
        onFound={setLocation}
        style={styles.map}
      />
      <PlaceList
        places={places}
        chosen={chosen}
        choose={(place) => {
          setChosen(place);
          setCenter(place);
        }}
        hint={t(isLocating ? 'Map_hintGettingLocation' : 'Map_hintNoLocation')}
        style={styles.list}
      />
    </>
  );
}

const styles = StyleSheet.create({ map: { flex: 3 }, list: { flex: 1.4 } });
