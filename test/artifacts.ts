import { GodAnimalCtrl } from '../src/features/artifacts/GodAnimalCtrl';

/** Puts two artifacts of the player's into the first places and opens the window of the first; `play` lets time pass. */
export function placeTwoArtifacts(play: (time: number) => void): [first: number, second: number] {
  const artifacts = GodAnimalCtrl.getInstance();
  const kinds = new Map(artifacts.melting.candidates().map(({ base_id, id }) => [base_id, id]));
  const [first, second] = kinds.values();
  for (const [place, id] of [first, second].entries()) {
    artifacts.openAnimalListUi(place + 1);
    artifacts.send31307(id);
    play(1500);
  }
  artifacts.showGodAnimalMainUi(first);
  return [first, second];
}
