export function TFDialog(_: { checkParams: object; source: 0 | 1 | 2 }) {
  return null;
}
