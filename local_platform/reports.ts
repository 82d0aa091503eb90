/** One report of the app to the error-reporting service. */
export type Report = {
  message?: string;
  level?: string;
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
};

/** Reads the events out of an envelope: a line about the envelope, then two lines for each item. */
export function reportsIn(envelope: string): Report[] {
  const [, ...lines] = envelope.trim().split('\n');
  return lines.flatMap((line, index) =>
    index % 2 === 0 && JSON.parse(line).type === 'event' ? [JSON.parse(lines[index + 1] ?? '{}')] : [],
  );
}
