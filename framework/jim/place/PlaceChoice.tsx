import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { MbTextInput } from '#/framework/components/input/MbTextInput';
import { t } from '#/framework/core/i18n';
import { GeolocationFunc } from '#/framework/function/place/GeolocationFunc';
import { forwardTo, type Target } from '#/framework/jim/forward/forwardTo';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMMsgType } from '#/framework/jim/packets';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { MapWithMe } from '#/framework/screens/map/MapWithMe';
import { PlaceList } from '#/framework/screens/map/PlaceList';
import { places, type Place, type Point } from '#/platform/places';

/** The places around the middle of the map, or those that a text names. One of them is sent. */
export function PlaceChoice({ page }: { page: MbComponent }) {
  const [here, setHere] = useState<Point>();
  const [middle, setMiddle] = useState<Point>();
  const [city, setCity] = useState<string>();
  const [text, setText] = useState<string>();
  const { found, chosen, choose, show } = useFound();
  const [isLocating, setLocating] = useState(true);
  const isSent = useRef(false);
  const isSearching = text !== undefined;

  const moveTo = (point: Point) => {
    setMiddle(point);
    void show(async () => {
      const { city, poiList } = await GeolocationFunc.reverseGeoCode(point.latitude, point.longitude);
      setCity(city);
      return poiList;
    });
  };
  const findMe = async () => {
    const position = await GeolocationFunc.getCurrentPosition();
    setHere(position);
    moveTo(position);
  };
  useEffect(() => {
    // Many phones do not know where they are: the member can still move the map.
    findMe().catch(() => {}).finally(() => setLocating(false));
  }, []);

  const search = (typed: string) => {
    setText(typed);
    void show(() => places.suggest(city!, typed));
  };

  const send = () => {
    if (!chosen) return refuse('未获取到位置信息');
    if (isSent.current) return;
    isSent.current = true;
    const { name, address, longitude, latitude } = chosen;
    const message = { msgType: JIMMsgType.LOCATION, content: address, extras: { name, address, longitude, latitude } };
    void forwardTo(message, page.getParams() as Target);
    page.goBack();
  };

  return (
    <JIMBaseScreen title="位置" rightItems={[{ title: '发送', onPress: send }]}>
      <MapWithMe
        center={middle}
        locationData={here}
        markers={middle && [{ location: middle }]}
        onMapStatusChangeFinish={({ target }) => !isSearching && moveTo(target)}
        findMe={findMe}
        style={styles.map}
      />
      <View style={isSearching ? styles.large : styles.panel}>
        {isSearching ? (
          <View style={styles.search}>
            <MbTextInput
              autoFocus
              icon={{ type: 'ii', name: 'search', size: 18 }}
              placeholder="搜索"
              value={text}
              onChangeText={search}
              style={styles.box}
            />
            <PressArea onPress={() => setText(undefined)} style={styles.cancel}>
              <Words color={JIMConfig.ccHighlightedColor}>取消</Words>
            </PressArea>
          </View>
        ) : (
          <PressArea disabled={!city} onPress={() => search('')} style={styles.search}>
            <View style={[styles.box, styles.closed]}>
              <Icon5 type="ii" name="search" size={18} color="#666" />
              <Words quiet>搜索地点</Words>
            </View>
          </PressArea>
        )}
        <PlaceList
          places={found}
          chosen={chosen}
          choose={choose}
          hint={isSearching ? undefined : isLocating ? t('Map_hintGettingLocation') : '未获取到位置信息'}
          style={styles.list}
        />
      </View>
    </JIMBaseScreen>
  );
}

/** What was asked for last, whichever answer comes first. Its first place is the chosen one until the member says otherwise. */
function useFound() {
  const [found, setFound] = useState<Place[]>([]);
  const [chosen, choose] = useState<Place>();
  const newest = useRef<object>(undefined);
  const show = async (ask: () => Promise<Place[]>) => {
    newest.current = ask;
    const places = await ask().catch(() => undefined);
    if (!places || newest.current !== ask) return;
    setFound(places);
    choose(places[0]);
  };
  return { found, chosen, choose, show };
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  panel: { height: '40%', backgroundColor: 'white' },
  large: { height: '75%', backgroundColor: 'white' },
  search: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingVertical: 6 },
  box: { flex: 1, minHeight: 40, borderRadius: 20, backgroundColor: '#f5f5f7' },
  closed: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  cancel: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', marginRight: -12, paddingHorizontal: 12 },
  list: { flex: 1 },
});
