/*
 * Keeps the settings, markers, clusters and circles of a map in its state and draws them with the
 * platform's MapView. The config only seeds that state; afterwards the methods change it, and each
 * `done` goes to setState, so it runs when the change has been applied. On mounting, the component
 * either looks for the user's position or just asks for the permission. Map events are passed to
 * the page's handlers, and the end of a move also updates the stored zoom.
 */
import { t } from '#/framework/core/i18n';
import { GeolocationFunc } from '#/framework/function/place/GeolocationFunc';
import { explainRefusal, requestPermission } from '#/framework/function/permission/permission';
import { Control } from '#/framework/runtime/page/Control';
import { MapView, type MapCircle, type MapMarker, type MapStatus, type MapViewProps } from '#/platform/MapView';
import type { PermissionResult } from '#/platform/permissions';
import type { Point } from '#/platform/places';

/** What the map is like at first; later its methods change it. */
type Settings = Pick<
  MapViewProps,
  | 'center'
  | 'zoom'
  | 'locationData'
  | 'showsUserLocation'
  | 'zoomControlsVisible'
  | 'scrollGesturesEnabled'
  | 'zoomGesturesEnabled'
  | 'trafficEnabled'
  | 'baiduHeatMapEnabled'
  | 'mapType'
> & {
  /** Markers that would cover each other are drawn as one, unless it is false. */
  clusterEnabled?: boolean;
};

type MapEvents = Pick<
  MapViewProps,
  | 'onMapLoaded'
  | 'onMapStatusChangeStart'
  | 'onMapStatusChange'
  | 'onMapStatusChangeFinish'
  | 'onMapClick'
  | 'onMapDoubleClick'
  | 'onMarkerClick'
  | 'onMapPoiClick'
>;

interface MbMapViewProps extends MapEvents {
  config?: Settings;
  /** Moves the map to where the user is. */
  loadCurrentLocation?: boolean;
}

/**
 * The circles are not taken out in render, so they reach the MapView together with the settings.
 */
interface MapState extends Settings {
  markers: MapMarker[];
  clusters: MapMarker[][];
  circles: MapCircle[];
}

type Done = () => void;

/**
 * Compares both coordinates exactly, without tolerance. Two markers at one place therefore count
 * as the same, whatever else they carry.
 */
const isSamePlace = (one: MapMarker) => (other: MapMarker) =>
  one.location.latitude === other.location.latitude && one.location.longitude === other.location.longitude;

/** A map whose markers, clusters and circles the page changes by its methods. A marker is known by its place. */
export class MbMapView extends Control<MbMapViewProps, MapState> {
  /**
   * The config is copied once, so changing the prop later does not alter the map. The lists start
   * empty.
   */
  state: MapState = { ...this.props.config, markers: [], clusters: [], circles: [] };
  /**
   * Guards the wait for a position: one that arrives after unmounting is dropped.
   */
  private isHere = false;
  /**
   * Lets unmounting stop the tracking only if this map has started it.
   */
  private isLocating = false;

  componentDidMount() {
    super.componentDidMount();
    this.isHere = true;
    // Locating is the default; only an explicit false or null-free falsy value turns it off, and
    // then just the permission is requested.
    if (this.props.loadCurrentLocation ?? true) void this.getCurrentPosition();
    else void requestPermission('location').then(this.explain);
  }

  componentWillUnmount() {
    this.isHere = false;
    if (this.isLocating) this.stopLocating();
    super.componentWillUnmount();
  }

  private explain = (answer?: PermissionResult) => {
    // Serves both as the receiver of a permission answer and as a catch handler. Only status 3 is
    // explained to the user; any other answer or error passes silently.
    if (answer?.status === 3) explainRefusal(answer, t('Map_hintNoLocationPermission'), '');
  };

  /** Without a permission or a position the map stays as it is. */
  async getCurrentPosition(callback?: (found: { locationData: Point; center: Point }) => void) {
    // `explain` returns nothing, so a failure leaves the position undefined and the next line ends
    // the method without calling the callback.
    const position = await GeolocationFunc.getCurrentPosition().catch(this.explain);
    if (!position || !this.isHere) return;
    const found = { locationData: position, center: position };
    this.setState(found, () => callback?.(found));
  }

  /** The user's position moves along, until `stopLocating`. */
  startLocating() {
    this.isLocating = true;
    // Each new position replaces only locationData; the centre of the map stays where it is.
    GeolocationFunc.startLocating((position) => this.setLocationData(position));
  }

  stopLocating() {
    this.isLocating = false;
    GeolocationFunc.stopLocating();
  }

  setCenter(center: Partial<Point> = {}, done?: Done) {
    this.setState({ center }, done);
  }

  setLocationData(locationData: Partial<Point> = {}, done?: Done) {
    this.setState({ locationData }, done);
  }

  setZoom(zoom = 18) {
    this.setState({ zoom });
  }

  setMarkers(markers: MapMarker[], done?: Done) {
    this.setState({ markers }, done);
  }

  clearMarkers(done?: Done) {
    this.setMarkers([], done);
  }

  addMarkers(added: MapMarker[], done?: Done) {
    // The function form builds on the latest state, so several calls in a row add up and none
    // overwrites another.
    this.setState(({ markers }) => ({ markers: [...markers, ...added] }), done);
  }

  addMarker(marker: MapMarker, done?: Done) {
    this.addMarkers([marker], done);
  }

  deleteMarkers(gone: MapMarker[], done?: Done) {
    // Removes every marker at a given place, duplicates included.
    this.setState(({ markers }) => ({ markers: markers.filter((marker) => !gone.some(isSamePlace(marker))) }), done);
  }

  deleteMarker(marker: MapMarker, done?: Done) {
    this.deleteMarkers([marker], done);
  }

  updateMarkers(changed: MapMarker[], done?: Done) {
    this.setState(({ markers }) => {
      // Works on a copy, so the array in the current state is not altered.
      const next = [...markers];
      for (const marker of changed) {
        // Only the first marker at the place is replaced, and one whose place is unknown is
        // ignored. As the place is the key, a marker cannot be moved this way: delete it and add
        // it anew.
        const at = next.findIndex(isSamePlace(marker));
        if (at >= 0) next[at] = marker;
      }
      return { markers: next };
    }, done);
  }

  updateMarker(marker: MapMarker, done?: Done) {
    this.updateMarkers([marker], done);
  }

  addClusters(clusters: MapMarker[][], done?: Done) {
    // Replaces all clusters, which is what clearClusters relies on; addCluster is the one that
    // appends.
    this.setState({ clusters }, done);
  }

  addCluster(cluster: MapMarker[], done?: Done) {
    this.setState(({ clusters }) => ({ clusters: [...clusters, cluster] }), done);
  }

  clearClusters(done?: Done) {
    this.addClusters([], done);
  }

  setCircles(circles: MapCircle[], done?: Done) {
    this.setState({ circles }, done);
  }

  clearCircles(done?: Done) {
    this.setCircles([], done);
  }

  private moved = (status: MapStatus) => {
    // A later drawing keeps the zoom that the user has chosen.
    this.setState({ zoom: status.zoom });
    this.fire('onMapStatusChangeFinish', status);
  };

  /** An event without a handler is not passed on, so that the map offers no press for it. */
  private handle(event: keyof MapEvents) {
    // The returned function passes on what the map reports about the event, if anything.
    return this.handles(event) ? (about?: unknown) => void this.fire(event, about) : undefined;
  }

  render() {
    const { clusterEnabled = true, markers, clusters, ...settings } = this.state;
    // With clustering on, the loose markers go in as one more cluster: two clusters and five
    // markers make three clusters, the last with five. Otherwise they are passed separately.
    const shown = clusterEnabled ? { clusters: [...clusters, markers] } : { clusters, markers };
    return (
      <MapView
        {...settings}
        {...shown}
        onMapLoaded={this.handle('onMapLoaded')}
        onMapStatusChangeStart={this.handle('onMapStatusChangeStart')}
        onMapStatusChange={this.handle('onMapStatusChange')}
        onMapStatusChangeFinish={this.moved}
        onMapClick={this.handle('onMapClick')}
        onMapDoubleClick={this.handle('onMapDoubleClick')}
        onMarkerClick={this.handle('onMarkerClick')}
        onMapPoiClick={this.handle('onMapPoiClick')}
      />
    );
  }
}
