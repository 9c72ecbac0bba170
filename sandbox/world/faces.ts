/** The faces that players put into what they say. */
import { faceData, type FaceTable } from '../../src/features/chat/chatTables';
import { byKey } from './awards';
import { sample } from './sample';

const USUAL = 45;
/** Those who hold something out. */
const WIDE = 70;

export const FACES = [
  'smile',
  'laugh',
  'proud',
  'love',
  'shy',
  'wink',
  'weep',
  'wail',
  'wronged',
  'rage',
  'amazed',
  'sweat',
  'sleep',
  'dizzy',
  'puzzled',
  'ponder',
  'bow',
  'drink',
  'praise',
  'fight',
  'flower',
  'rich',
  'afraid',
  'speechless',
] as const;
export type FaceName = (typeof FACES)[number];

const WIDE_FACES: readonly FaceName[] = ['bow', 'drink', 'fight', 'flower'];
export const isWide = (face: FaceName): boolean => WIDE_FACES.includes(face);

const faceTable = (): FaceTable => ({
  '1': byKey(
    FACES.map((face, i) => ({ id: i + 1, width: isWide(face) ? WIDE : USUAL, res_id: `face_${face}` })),
    ({ id }) => id,
    (row) => row,
  ),
});

export const tables = [sample(faceData, faceTable)];
