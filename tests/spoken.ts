import { screen } from '@testing-library/react-native';

type Props = Record<string, unknown>;
type Rendered = { type: string; props: Props; children: (Rendered | string)[] | null } | string;

const isHidden = (props: Props) =>
  props['aria-hidden'] === true || props['importantForAccessibility'] === 'no-hide-descendants';

/** The label of a view, or else the labels and texts inside it. */
function nameOf(view: Rendered): string {
  if (typeof view === 'string') return view;
  if (isHidden(view.props)) return '';
  const inside = view.children?.map(nameOf).filter(Boolean) ?? [];
  return String(
    view.props['aria-label'] ?? view.props['accessibilityLabel'] ?? inside.join(view.type === 'Text' ? '' : ' '),
  );
}

/** What a phone's screen reader says at each place where it stops: the name, the value, and whether it is selected or ticked. */
export function spoken(view = screen.toJSON() as Rendered | Rendered[] | null): string[] {
  if (Array.isArray(view)) return view.flatMap((one) => spoken(one));
  if (!view || typeof view === 'string' || isHidden(view.props)) return [];
  const { accessible, accessibilityState, 'aria-valuetext': value } = view.props;
  const isStop = accessible === true || /^(Text|TextInput|.*Switch)$/.test(view.type);
  if (!isStop) return spoken((view.children ?? []) as Rendered[]);
  const { selected, checked } = (accessibilityState ?? {}) as Record<string, boolean>;
  return [[nameOf(view), value, selected && '已选定', checked && '已勾选'].filter(Boolean).join(' ')];
}
