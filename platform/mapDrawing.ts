import type { Point } from './places';

/** What a map shows: its middle, its zoom (each step doubles the scale) and its size on the screen. */
export interface MapScene {
  center: Point;
  zoom: number;
  width: number;
  height: number;
}

export interface Spot {
  x: number;
  y: number;
}

export interface MapRoad {
  path: string;
  width: number;
  main: boolean;
  opacity: number;
}

const earth = 6_378_137;
const radians = Math.PI / 180;

const within = (limit: number, value: number) => Math.max(-limit, Math.min(limit, value));

/**
 * Metres on the flat map, east and south of the point where equator and zero meridian meet. The map ends before the
 * poles, which lie infinitely far, and knows no place beyond its edges: messages may name any.
 */
const flatten = ({ latitude, longitude }: Point): Spot => ({
  x: earth * within(180, longitude) * radians,
  y: -earth * Math.log(Math.tan(Math.PI / 4 + (within(85, latitude) * radians) / 2)),
});

const metresPerPixel = (zoom: number) => (2 * Math.PI * earth) / 256 / 2 ** zoom;

/** Where a point of the earth lies on the screen. */
export function toScreen(point: Point, { center, zoom, width, height }: MapScene): Spot {
  const [middle, spot, scale] = [flatten(center), flatten(point), metresPerPixel(zoom)];
  return { x: width / 2 + (spot.x - middle.x) / scale, y: height / 2 + (spot.y - middle.y) / scale };
}

export function fromScreen({ x, y }: Spot, { center, zoom, width, height }: MapScene): Point {
  const [middle, scale] = [flatten(center), metresPerPixel(zoom)];
  const longitude = (middle.x + (x - width / 2) * scale) / earth / radians;
  const south = middle.y + (y - height / 2) * scale;
  return { latitude: (2 * Math.atan(Math.exp(-south / earth)) - Math.PI / 2) / radians, longitude };
}

/** The scene at another zoom in which a point of the earth lies at a given place on the screen. */
export function sceneAround(point: Point, { x, y }: Spot, zoom: number, scene: MapScene): MapScene {
  const centered = { ...scene, center: point, zoom };
  return { ...centered, center: fromScreen({ x: scene.width - x, y: scene.height - y }, centered) };
}

/** A length on the ground, in pixels. */
export const lengthOnScreen = (metres: number, { center, zoom }: MapScene) =>
  metres / metresPerPixel(zoom) / Math.cos(center.latitude * radians);

/** A number between 0 and 1 that looks random, and is always the same for the same corner of the world. */
function chance(column: number, row: number, salt: number) {
  let hash = Math.imul(column, 374761393) ^ Math.imul(row, 668265263) ^ Math.imul(salt, 1274126177);
  hash = Math.imul(hash ^ (hash >>> 13), 1103515245);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

const round = (value: number) => Math.round(value * 10) / 10;
const line = (...spots: Spot[]) => `M${spots.map(({ x, y }) => `${round(x)} ${round(y)}`).join('L')}`;

/** The smallest blocks have sides of this many metres; each larger kind has four times as much. */
const smallestBlock = 90;
const river = { every: 16_000, width: 320 };

/**
 * A town drawn from nothing but its coordinates: streets of several ranks, blocks, parks and a river. It looks the
 * same whenever one comes back, and shows finer streets as one comes nearer.
 */
export function drawTown(scene: MapScene) {
  const { width, height } = scene;
  const scale = metresPerPixel(scene.zoom);
  const middle = flatten(scene.center);
  const west = middle.x - (width / 2) * scale;
  const north = middle.y - (height / 2) * scale;
  const place = (x: number, y: number): Spot => ({ x: (x - west) / scale, y: (y - north) / scale });

  const roads: MapRoad[] = [];
  let parks = '';
  let buildings = '';

  const finest = Math.max(0, Math.ceil(Math.log(26 * scale / smallestBlock) / Math.log(4)));
  for (let rank = finest; rank < finest + 3; rank += 1) {
    const block = smallestBlock * 4 ** rank;
    const side = block / scale;
    /** Streets cross a little beside their place, so that no block is quite square. */
    const crossing = (column: number, row: number) =>
      place(
        (column + 0.4 * chance(column, row, rank)) * block,
        (row + 0.4 * chance(column, row, rank + 50)) * block,
      );

    let path = '';
    const firstRow = Math.floor(north / block) - 1;
    const firstColumn = Math.floor(west / block) - 1;
    for (let row = firstRow; row <= firstRow + height / side + 3; row += 1) {
      for (let column = firstColumn; column <= firstColumn + width / side + 3; column += 1) {
        const corner = crossing(column, row);
        const right = crossing(column + 1, row);
        const below = crossing(column, row + 1);
        const opposite = crossing(column + 1, row + 1);
        path += line(right, corner, below);
        const kind = chance(column, row, rank + 100);
        if (kind < 0.06) parks += `${line(corner, right, opposite, below)}Z`;
        else if (rank === 0 && side > 60 && kind < 0.9) buildings += building([corner, right, opposite, below], kind);
      }
    }
    const step = rank - finest;
    // The finest streets come in gently.
    const opacity = step ? 1 : Math.min(1, (side - 20) / 60);
    roads.push({ path, width: [1.5, 3.5, 6][step]! + Math.min(3, side / 200), main: step === 2, opacity });
  }
  return { parks, buildings, river: drawRiver(scene, west, north), riverWidth: river.width / scale, roads };
}

/** A house on its block, with a garden around. */
function building(corners: Spot[], size: number) {
  const middleX = corners.reduce((sum, { x }) => sum + x / 4, 0);
  const middleY = corners.reduce((sum, { y }) => sum + y / 4, 0);
  const part = 0.35 + size / 3;
  const inwards = ({ x, y }: Spot) => ({ x: middleX + (x - middleX) * part, y: middleY + (y - middleY) * part });
  return `${line(...corners.map(inwards))}Z`;
}

function drawRiver({ zoom, width, height }: MapScene, west: number, north: number) {
  const scale = metresPerPixel(zoom);
  // From far away there would be more rivers than land.
  if (river.every / scale < 200) return '';
  let path = '';
  const first = Math.floor(north / river.every) - 1;
  for (let index = first; index <= first + (height * scale) / river.every + 2; index += 1) {
    const spots: Spot[] = [];
    for (let x = -40; x <= width + 40; x += 20) {
      const east = west + x * scale;
      const bend = 2600 * Math.sin(east / 5200 + index) + 900 * Math.sin(east / 1700 + 2 * index);
      spots.push({ x, y: (index * river.every + bend - north) / scale });
    }
    path += line(...spots);
  }
  return path;
}
