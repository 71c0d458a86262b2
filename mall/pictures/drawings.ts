import * as air from './goods/air';
import * as cooling from './goods/cooling';
import * as extras from './goods/extras';
import * as kitchen from './goods/kitchen';
import * as laundry from './goods/laundry';
import * as living from './goods/living';
import * as small from './goods/small';
import * as water from './goods/water';
import type { Paint } from './paint';

export type Room = 'kitchen' | 'living' | 'bath' | 'bedroom';

interface Drawing {
  draw: (paint: Paint) => string;
  room: Room;
  /** The shadow on the floor: its middle, height and half width; goods on a wall have none. */
  shadow?: [x: number, y: number, halfWidth: number];
}

const standing = (draw: Drawing['draw'], room: Room, x = 408, y = 678, halfWidth = 220): Drawing => ({
  draw,
  room,
  shadow: [x, y, halfWidth],
});
const hanging = (draw: Drawing['draw'], room: Room): Drawing => ({ draw, room });

export const DRAWINGS = {
  crossDoor: standing(cooling.crossDoor, 'kitchen'),
  sideBySide: standing(cooling.sideBySide, 'kitchen'),
  frenchDoor: standing(cooling.frenchDoor, 'kitchen'),
  threeDoor: standing(cooling.threeDoor, 'kitchen', 412, 676, 170),
  smallFridge: standing(cooling.smallFridge, 'bedroom', 412, 676, 160),
  chestFreezer: standing(cooling.chestFreezer, 'kitchen', 408, 678, 300),
  uprightFreezer: standing(cooling.uprightFreezer, 'kitchen', 412, 676, 170),
  wineCabinet: standing(cooling.wineCabinet, 'living', 412, 676, 170),
  drumWasher: standing((p) => laundry.drumWasher(p), 'bath', 402, 680, 240),
  dryer: standing(laundry.dryer, 'bath', 402, 680, 240),
  laundryTower: standing(laundry.laundryTower, 'bath', 412, 680, 190),
  topWasher: standing(laundry.topWasher, 'bath', 402, 680, 220),
  dryingRack: hanging(laundry.dryingRack, 'living'),
  wallConditioner: hanging(air.wallConditioner, 'bedroom'),
  floorConditioner: standing(air.floorConditioner, 'living', 402, 678, 150),
  centralConditioner: standing(air.centralConditioner, 'living', 400, 680, 290),
  airPurifier: standing(air.airPurifier, 'living', 412, 676, 175),
  dehumidifier: standing(air.dehumidifier, 'bedroom', 408, 682, 170),
  fan: standing(air.fan, 'bedroom', 400, 676, 160),
  television: standing(living.television, 'living', 400, 628, 280),
  projector: standing(living.projector, 'bedroom', 404, 594, 210),
  robotCleaner: standing(living.robotCleaner, 'living', 398, 668, 240),
  stickVacuum: standing(living.stickVacuum, 'living', 402, 666, 130),
  floorWasher: standing(living.floorWasher, 'living', 400, 666, 170),
  doorLock: hanging(living.doorLock, 'living'),
  barrelHeater: hanging(water.barrelHeater, 'bath'),
  gasHeater: hanging(water.gasHeater, 'kitchen'),
  waterPurifier: standing(water.waterPurifier, 'kitchen', 430, 674, 290),
  dispenser: standing(water.dispenser, 'living', 414, 674, 150),
  filterSet: standing(water.filterSet, 'kitchen', 400, 642, 250),
  sideHood: hanging(kitchen.sideHood, 'kitchen'),
  canopyHood: hanging(kitchen.canopyHood, 'kitchen'),
  stove: standing(kitchen.stove, 'kitchen', 400, 620, 340),
  dishwasher: standing(kitchen.dishwasher, 'kitchen', 404, 676, 240),
  steamOven: standing(kitchen.steamOven, 'kitchen', 404, 650, 270),
  microwave: standing(kitchen.microwave, 'kitchen', 404, 618, 300),
  steriliser: standing(kitchen.steriliser, 'kitchen', 404, 644, 270),
  sinkWasher: standing(kitchen.sinkWasher, 'kitchen', 404, 668, 290),
  riceCooker: standing(small.riceCooker, 'kitchen', 400, 656, 230),
  kettle: standing(small.kettle, 'kitchen', 396, 662, 190),
  blender: standing(small.blender, 'kitchen', 400, 668, 180),
  airFryer: standing(small.airFryer, 'kitchen', 400, 672, 190),
  coffeeMaker: standing(small.coffeeMaker, 'kitchen', 390, 662, 200),
  inductionCooker: standing(small.inductionCooker, 'kitchen', 400, 646, 330),
  hairDryer: standing(small.hairDryer, 'bath', 420, 672, 130),
  garmentSteamer: standing(small.garmentSteamer, 'bedroom', 452, 660, 170),
  warranty: hanging(extras.warranty, 'living'),
  pan: standing(extras.pan, 'kitchen', 376, 590, 230),
  cup: standing(extras.cup, 'living', 400, 662, 110),
  giftBox: standing(extras.giftBox, 'living', 400, 652, 270),
  towels: standing(extras.towels, 'bath', 400, 650, 250),
  umbrella: hanging(extras.umbrella, 'living'),
  rechargeCard: hanging(extras.rechargeCard, 'living'),
} satisfies Record<string, Drawing>;

export type DrawingName = keyof typeof DRAWINGS;

export const drawingOf = (name: DrawingName): Drawing => DRAWINGS[name];
