/** The entry at this place of a list that begins again at its end. */
export const pick = <T>(list: readonly T[], index: number): T => list[index % list.length] as T;
