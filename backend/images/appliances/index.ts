/*
 * Gathers the drawing functions of the sibling modules in one table and adds what the markup alone
 * does not tell: the room an item suits, how it is placed and which part of the square it fills. A
 * caller looks an item up by name with getDrawing and then calls draw with a paint, so no markup
 * is built until then. The names come from the keys of the table, which makes the table the one
 * place to register a new drawing.
 */
import type { Paint } from '../paint';
import * as extras from './accessories';
import * as air from './air';
import * as cooling from './cooling';
import * as kitchen from './kitchen';
import * as laundry from './laundry';
import * as living from './livingRoom';
import * as small from './smallAppliances';
import * as water from './water';

export type Room = 'kitchen' | 'living' | 'bath' | 'bedroom';
/**
 * A corner and a size, not two corners: the right edge is x + width. For the pan that is 128 + 615
 * = 743, where its handle ends.
 */
export type BoundingBox = [x: number, y: number, width: number, height: number];

/**
 * The box is written by hand and nothing here compares it with what draw returns. If a shape grows
 * or moves, its box has to be changed in the same step.
 */
interface Drawing {
  /** Draws the item on a square of 800 by 800. */
  draw: (paint: Paint) => string;
  /** The part of the square that the item fills. */
  box: BoundingBox;
  /**
   * One room per item, even if it would fit several. A new room has to be added to the union
   * first, or the table no longer compiles.
   */
  room: Room;
  /**
   * Items with the same placement do not share a lower edge: crossDoor ends at 92 + 592 = 684 and
   * stickVacuum at 94 + 570 = 664. Take the edge from the box, not from a common floor line.
   */
  placement: 'floor' | 'counter' | 'wall';
}

/**
 * A box covers everything visible, not just the front. For crossDoor the front is 330 wide and the
 * box 364, because the cabinet's side adds 34; the height is 586 plus the 6 units of feet that
 * show, which makes 592. The check with satisfies tests each entry against Drawing but keeps the
 * exact keys, whereas a type annotation of Record<string, Drawing> would reduce DrawingName to
 * string.
 */
export const DRAWINGS = {
  crossDoor: { draw: cooling.crossDoor, room: 'kitchen', placement: 'floor', box: [228, 92, 364, 592] },
  sideBySide: { draw: cooling.sideBySide, room: 'kitchen', placement: 'floor', box: [222, 92, 376, 592] },
  frenchDoor: { draw: cooling.frenchDoor, room: 'kitchen', placement: 'floor', box: [228, 92, 364, 592] },
  threeDoor: { draw: cooling.threeDoor, room: 'kitchen', placement: 'floor', box: [272, 112, 280, 572] },
  smallFridge: { draw: cooling.smallFridge, room: 'bedroom', placement: 'floor', box: [286, 270, 256, 414] },
  chestFreezer: {
    draw: cooling.chestFreezer,
    room: 'kitchen',
    placement: 'floor',
    box: [144, 378, 528, 304],
  },
  uprightFreezer: {
    draw: cooling.uprightFreezer,
    room: 'kitchen',
    placement: 'floor',
    box: [276, 92, 276, 592],
  },
  wineCabinet: { draw: cooling.wineCabinet, room: 'living', placement: 'floor', box: [276, 132, 276, 552] },
  drumWasher: { draw: laundry.drumWasher, room: 'bath', placement: 'floor', box: [208, 226, 392, 460] },
  dryer: { draw: laundry.dryer, room: 'bath', placement: 'floor', box: [208, 226, 392, 460] },
  laundryTower: { draw: laundry.laundryTower, room: 'bath', placement: 'floor', box: [262, 70, 302, 616] },
  topWasher: { draw: laundry.topWasher, room: 'bath', placement: 'floor', box: [222, 150, 354, 536] },
  dryingRack: { draw: laundry.dryingRack, room: 'living', placement: 'wall', box: [120, 196, 560, 348] },
  wallConditioner: {
    draw: air.wallConditioner,
    room: 'bedroom',
    placement: 'wall',
    box: [108, 262, 584, 324],
  },
  floorConditioner: {
    draw: air.floorConditioner,
    room: 'living',
    placement: 'floor',
    box: [288, 74, 220, 612],
  },
  centralConditioner: {
    draw: air.centralConditioner,
    room: 'living',
    placement: 'floor',
    box: [150, 226, 490, 456],
  },
  airPurifier: { draw: air.airPurifier, room: 'living', placement: 'floor', box: [268, 176, 286, 504] },
  dehumidifier: { draw: air.dehumidifier, room: 'bedroom', placement: 'floor', box: [272, 254, 272, 429] },
  fan: { draw: air.fan, room: 'bedroom', placement: 'floor', box: [224, 86, 352, 602] },
  television: { draw: living.television, room: 'living', placement: 'counter', box: [72, 186, 656, 440] },
  projector: { draw: living.projector, room: 'bedroom', placement: 'counter', box: [232, 350, 354, 242] },
  robotCleaner: { draw: living.robotCleaner, room: 'living', placement: 'floor', box: [186, 180, 424, 504] },
  stickVacuum: { draw: living.stickVacuum, room: 'living', placement: 'floor', box: [296, 94, 228, 570] },
  floorWasher: { draw: living.floorWasher, room: 'living', placement: 'floor', box: [270, 84, 258, 582] },
  doorLock: { draw: living.doorLock, room: 'living', placement: 'wall', box: [330, 130, 240, 520] },
  barrelHeater: { draw: water.barrelHeater, room: 'bath', placement: 'wall', box: [106, 276, 588, 292] },
  gasHeater: { draw: water.gasHeater, room: 'kitchen', placement: 'wall', box: [256, 94, 306, 572] },
  waterPurifier: {
    draw: water.waterPurifier,
    room: 'kitchen',
    placement: 'counter',
    box: [200, 250, 488, 428],
  },
  dispenser: { draw: water.dispenser, room: 'living', placement: 'counter', box: [290, 126, 250, 554] },
  filterSet: { draw: water.filterSet, room: 'kitchen', placement: 'counter', box: [194, 210, 412, 430] },
  sideHood: { draw: kitchen.sideHood, room: 'kitchen', placement: 'wall', box: [136, 86, 528, 492] },
  canopyHood: { draw: kitchen.canopyHood, room: 'kitchen', placement: 'wall', box: [120, 96, 560, 544] },
  stove: { draw: kitchen.stove, room: 'kitchen', placement: 'counter', box: [84, 330, 632, 286] },
  dishwasher: { draw: kitchen.dishwasher, room: 'kitchen', placement: 'floor', box: [196, 214, 418, 466] },
  steamOven: { draw: kitchen.steamOven, room: 'kitchen', placement: 'counter', box: [172, 226, 468, 420] },
  microwave: { draw: kitchen.microwave, room: 'kitchen', placement: 'counter', box: [134, 311, 544, 310] },
  steriliser: { draw: kitchen.steriliser, room: 'kitchen', placement: 'counter', box: [166, 240, 480, 400] },
  sinkWasher: { draw: kitchen.sinkWasher, room: 'kitchen', placement: 'floor', box: [140, 236, 528, 428] },
  riceCooker: { draw: small.riceCooker, room: 'kitchen', placement: 'counter', box: [182, 134, 436, 520] },
  kettle: { draw: small.kettle, room: 'kitchen', placement: 'counter', box: [213, 200, 409, 472] },
  blender: { draw: small.blender, room: 'kitchen', placement: 'counter', box: [248, 138, 319, 528] },
  airFryer: { draw: small.airFryer, room: 'kitchen', placement: 'counter', box: [244, 180, 312, 478] },
  coffeeMaker: { draw: small.coffeeMaker, room: 'kitchen', placement: 'counter', box: [238, 178, 300, 482] },
  inductionCooker: {
    draw: small.inductionCooker,
    room: 'kitchen',
    placement: 'counter',
    box: [110, 196, 580, 448],
  },
  hairDryer: { draw: small.hairDryer, room: 'bath', placement: 'counter', box: [54, 196, 558, 475] },
  garmentSteamer: {
    draw: small.garmentSteamer,
    room: 'bedroom',
    placement: 'floor',
    box: [248, 98, 374, 548],
  },
  warranty: { draw: extras.warranty, room: 'living', placement: 'wall', box: [188, 138, 424, 500] },
  pan: { draw: extras.pan, room: 'kitchen', placement: 'counter', box: [128, 350, 615, 238] },
  cup: { draw: extras.cup, room: 'living', placement: 'counter', box: [306, 130, 188, 540] },
  giftBox: { draw: extras.giftBox, room: 'living', placement: 'counter', box: [152, 182, 496, 468] },
  towels: { draw: extras.towels, room: 'bath', placement: 'counter', box: [182, 286, 436, 362] },
  umbrella: { draw: extras.umbrella, room: 'living', placement: 'wall', box: [120, 161, 560, 493] },
  rechargeCard: { draw: extras.rechargeCard, room: 'living', placement: 'wall', box: [128, 276, 544, 320] },
} satisfies Record<string, Drawing>;

/**
 * Follows the table by itself: a new key extends the union, and renaming or removing one turns
 * uses of the old name in typed code into compile errors.
 */
export type DrawingName = keyof typeof DRAWINGS;

/**
 * The return type widens the entry from its literal values to Drawing, so callers can treat all
 * items alike. It returns the shared entry and not a copy, so a change to its box would show up in
 * later lookups. A name that arrives as a plain string has to be checked against the table first,
 * since the lookup has no fallback for an unknown key.
 */
export const getDrawing = (name: DrawingName): Drawing => DRAWINGS[name];
