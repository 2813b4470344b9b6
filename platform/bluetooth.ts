/*
 * Offers the calls of two kinds of Bluetooth, each handed to standIn with a name, its arguments
 * and a fallback. The fallbacks for asking, searching and stopping answer false, an empty list or
 * nothing, while those for connecting, reading and writing throw, as there is no device to reach.
 */
import { standIn } from './standIns';

export interface BluetoothDevice {
  id: string;
  name?: string;
  rssi?: number;
}

/**
 * Its type never fits wherever a fallback is wanted, whatever the call should answer.
 */
const unavailable = (): never => {
  throw new Error('Bluetooth is not available');
};

/** A stand-in for Bluetooth LE: switched off and nothing near, until a test presets more. */
export const bluetoothLowEnergy = {
  isEnabled: () => standIn('ble.isEnabled', [], () => false),
  // The defaults are filled in before the arguments are handed on: scan() passes [[], 5].
  scan: (serviceIds: string[] = [], seconds = 5) =>
    standIn<BluetoothDevice[]>('ble.scan', [serviceIds, seconds], () => []),
  stopScan: () => standIn('ble.stopScan', [], () => {}),
  connect: (id: string) => standIn<BluetoothDevice>('ble.connect', [id], unavailable),
  disconnect: (id: string) => standIn('ble.disconnect', [id], () => {}),
  read: (id: string, service: string, characteristic: string) =>
    standIn<number[]>('ble.read', [id, service, characteristic], unavailable),
  write: (id: string, service: string, characteristic: string, bytes: number[]) =>
    standIn<void>('ble.write', [id, service, characteristic, bytes], unavailable),
};

/** A stand-in for classic Bluetooth, likewise. */
export const bluetoothClassic = {
  isEnabled: () => standIn('bluetooth.isEnabled', [], () => false),
  pairedDevices: () => standIn<BluetoothDevice[]>('bluetooth.pairedDevices', [], () => []),
  discover: () => standIn<BluetoothDevice[]>('bluetooth.discover', [], () => []),
  connect: (id: string) => standIn<BluetoothDevice>('bluetooth.connect', [id], unavailable),
  disconnect: (id: string) => standIn('bluetooth.disconnect', [id], () => {}),
  write: (id: string, text: string) => standIn<void>('bluetooth.write', [id, text], unavailable),
};
