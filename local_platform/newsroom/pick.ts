/** Returns the item at this index. After the last item it continues with the first. */
export const pick = <T>(list: readonly T[], index: number): T => list[index % list.length] as T;
