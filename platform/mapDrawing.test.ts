/*
 * Checks the map's projection by going there and back, its zooming and lengths, and that drawing a
 * town stays bounded at far zooms and impossible places.
 */
import { expect, it } from 'vitest';
import { drawTown, fromScreen, lengthOnScreen, sceneAround, toScreen, type MapScene } from './mapDrawing';
import { distanceBetween } from './places';

const scene: MapScene = { center: { latitude: 26.08, longitude: 119.3 }, zoom: 16, width: 390, height: 600 };
const shop = { latitude: 26.0753, longitude: 119.3069 };

it('finds the point under a finger again', () => {
  const { latitude, longitude } = fromScreen(toScreen(shop, scene), scene);
  expect(latitude).toBeCloseTo(shop.latitude, 9);
  expect(longitude).toBeCloseTo(shop.longitude, 9);
});

it('keeps the point between two fingers in its place while they zoom', () => {
  const spot = toScreen(shop, scene);
  const nearer = sceneAround(shop, spot, 18.5, scene);
  const { x, y } = toScreen(shop, nearer);
  expect([nearer.zoom, x, y]).toEqual([18.5, expect.closeTo(spot.x, 4), expect.closeTo(spot.y, 4)]);
});

it('draws lengths as long as they are', () => {
  const [a, b] = [toScreen(scene.center, scene), toScreen(shop, scene)];
  const pixels = Math.hypot(a.x - b.x, a.y - b.y);
  // The flat map stretches lengths by one over the cosine of the latitude, about 1.11 here, which
  // lengthOnScreen must include.
  expect(lengthOnScreen(distanceBetween(scene.center, shop), scene) / pixels).toBeCloseTo(1, 2);
});

it('draws no more streets from far away than from near', () => {
  const lengthAt = (zoom: number) => drawTown({ ...scene, zoom }).roads.map(({ path }) => path).join('').length;
  expect(Math.max(...[4, 8, 12, 16, 20].map(lengthAt))).toBeLessThan(60_000);
});

it.each([
  { latitude: -90, longitude: 119.3 },
  { latitude: 26.08, longitude: 1e13 },
])('draws its own edge where a message names a place that is not on it: %o', (center) => {
  // Three ranks of streets give three roads. Without the limits in flatten, a row would be
  // infinite, or a column near 1e16, where adding one stops changing the number, and the loops
  // would not end.
  expect(drawTown({ ...scene, center }).roads).toHaveLength(3);
});
