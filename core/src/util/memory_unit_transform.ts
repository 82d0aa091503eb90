const units = ['B', 'KB', 'MB', 'GB'];

export const MemoryUntil = {
  /** Formats a number of bytes in the largest unit that fits, rounded down: "1.50KB", "12MB"; "" for 0. */
  getRollupSize(size: number | null | undefined): string {
    if (!size) return '';
    const step = Math.min(units.length - 1, Math.floor(Math.log2(size) / 10));
    const whole = Math.floor(size / 1024 ** step);
    const below = Math.floor(size / 1024 ** (step - 1)) % 1024;
    const decimals = step > 0 ? Math.floor((below * 100) / 1024) : 0;
    return `${whole}${decimals ? `.${String(decimals).padStart(2, '0')}` : ''}${units[step]}`;
  },
};
