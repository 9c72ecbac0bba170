import { tableOf } from '../../core/table';

/** Rows of the table of travels, as the file holds them. */
export interface TravelRareRow {
  rare_id: number;
  rare_name: string;
  /** What it costs to send heroes, in travel. */
  travel_value: number;
  /** Minutes. */
  time: number;
  /** Heroes, and as many conditions. */
  number: number;
  /** What the server draws conditions from, with their weights: "{6,25};{7,25}". */
  first_condition: string;
  second_condition: string;
  third_condition: string;
  fourth_condition: string;
  award: '';
}

export interface TravelEventRow {
  base_id: number;
  rare_id: number;
  event_name: string;
  event_intro: string;
}

/** What an early end costs while more than the one and at most the other number of minutes are left. */
export interface TravelSpeedUpRow {
  id: number;
  min_time: number;
  max_time: number;
  expend: number;
}

/** Asks for stars or, where those are 0, for a kingdom. */
export interface TravelConditionRow {
  condition_id: number;
  realm: number;
  star: number;
  number: number;
  remarks: string;
}

export interface TravelTable {
  '1': Record<string, TravelRareRow>;
  '2': Record<string, TravelEventRow>;
  '3': Record<string, TravelSpeedUpRow>;
  '4': Record<string, TravelConditionRow>;
}

export const travelData = tableOf<TravelTable>('travel_data');
