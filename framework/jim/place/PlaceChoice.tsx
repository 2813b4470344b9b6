/*
 * Lets the member pick a place and sends it to the chat in the page's parameters. Places come from
 * two sources, the surroundings of the map's middle and the suggestions for a typed text, and both
 * go through the same show function, so the list holds one result at a time. The first position
 * found sets the middle, and each later move of the map looks around again unless a search is
 * open. The city learned on the way narrows the text search.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '#/framework/core/i18n';
import { GeolocationFunc } from '#/framework/function/place/GeolocationFunc';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { SearchEntry, SearchField } from '#/framework/jim/frame/search';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMMsgType, type ChatAddress } from '#/framework/jim/packets';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { MapWithMe } from '#/framework/screens/map/MapWithMe';
import { PlaceList } from '#/framework/screens/map/PlaceList';
import { places, type Place, type Point } from '#/platform/places';
import type { Position } from '#/platform/position';

/** The places around the middle of the map, or those that a text names. One of them is sent. */
export function PlaceChoice({ page }: { page: MbComponent }) {
  const [here, setHere] = useState<Point>();
  const [middle, setMiddle] = useState<Point>();
  const [city, setCity] = useState('');
  // Undefined means that no search is open; an empty text is an open search with nothing typed
  // yet.
  const [text, setText] = useState<string>();
  const { found, chosen, choose, show } = useFound();
  const [isLocating, setLocating] = useState(true);
  // A ref and not a state: it changes at once, so a second touch before the next rendering already
  // sees it.
  const isSent = useRef(false);
  const isSearching = text !== undefined;

  const lookAround = ({ latitude, longitude }: Point) =>
    show(async () => {
      const { city, poiList } = await GeolocationFunc.reverseGeoCode(latitude, longitude);
      setCity(city);
      return poiList;
    });
  const moveTo = (point: Point) => {
    setMiddle(point);
    // While the member searches, the map does not change what was found.
    if (!isSearching) void lookAround(point);
  };
  // The effect below runs only on mounting, but the position may come much later. As an effect
  // event this reads the current isSearching, so a late position does not replace the hits of a
  // search.
  const arrive = useEffectEvent((position: Position) => {
    setHere(position);
    setCity(position.city);
    moveTo(position);
  });
  useEffect(() => {
    // Many phones do not know where they are: the member can still move the map.
    GeolocationFunc.getCurrentPosition().then(arrive).catch(() => {}).finally(() => setLocating(false));
  }, []);

  const search = (typed: string) => {
    setText(typed);
    // Called for each change of the text, also for the empty one that opens the search. Answers
    // may overtake each other; useFound sorts that out.
    void show(() => places.suggest(city, typed));
  };

  /** Ends the search. When it has found nothing, the places around are shown again. */
  const endSearch = () => {
    setText(undefined);
    // A search without hits has left chosen undefined. With a hit chosen, list and choice stay, so
    // a place found by text can be sent after the search is closed.
    if (!chosen && middle) void lookAround(middle);
  };

  const send = () => {
    if (!chosen) return refuse('未获取到位置信息');
    if (isSent.current) return;
    isSent.current = true;
    const { name, address, longitude, latitude } = chosen;
    const message = { msgType: JIMMsgType.LOCATION, content: address, extras: { name, address, longitude, latitude } };
    // Not awaited: the screen closes at once while the message is on its way.
    void JIMService.sendMessage(message, page.getParams() as ChatAddress);
    page.goBack();
  };

  return (
    <JIMBaseScreen title="位置" rightItems={[{ title: '发送', onPress: send }]}>
      <MapWithMe
        center={middle}
        here={here}
        markers={middle && [{ location: middle }]}
        onMapStatusChangeFinish={({ target }) => !isSearching && moveTo(target)}
        onFound={arrive}
        style={styles.map}
      />
      <View style={isSearching ? styles.large : styles.panel}>
        {isSearching ? (
          <SearchField text={text} change={search} cancel={endSearch} />
        ) : (
          <SearchEntry title="搜索地点" onPress={() => search('')} />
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

/** The places of the newest request, whichever answer comes first. The first one is chosen until the member chooses another. */
function useFound() {
  const [found, setFound] = useState<Place[]>([]);
  const [chosen, choose] = useState<Place>();
  const newest = useRef<object>(undefined);
  const show = async (ask: () => Promise<Place[]>) => {
    // Each call brings a new function, which therefore serves as the mark of its request.
    newest.current = ask;
    const places = await ask().catch(() => undefined);
    // If "a" is asked and then "ab", a late answer to "a" finds the mark of "ab" and is dropped. A
    // failed request changes nothing either: the former places stay.
    if (!places || newest.current !== ask) return;
    setFound(places);
    // For an empty result this is undefined, which also clears the former choice, so no place can
    // be sent that the list no longer shows.
    choose(places[0]);
  };
  return { found, chosen, choose, show };
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  panel: { height: '40%', backgroundColor: 'white' },
  large: { height: '75%', backgroundColor: 'white' },
  list: { flex: 1 },
});
