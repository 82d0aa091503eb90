import { type ReactNode, useState } from 'react';
import { Animated } from 'react-native';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { CustomTabBar } from './custom_tab_bar';
import { Pager } from './pager';

type Props = {
  tabs: string[];
  index: number;
  onIndex: (index: number) => void;
  isScrollable?: boolean;
  renderPage: (index: number) => ReactNode;
};

/** Pages with tabs, changed by a tap or a swipe. Each page is mounted when it first becomes visible, and stays mounted. */
export function TabPages({ tabs, index, onIndex, isScrollable, renderPage }: Props) {
  const [position] = useState(() => new Animated.Value(index));
  return (
    <>
      <CustomTabBar tabs={tabs} index={index} onIndex={onIndex} isScrollable={isScrollable} position={position} />
      <DividerWidget />
      <Pager keep count={tabs.length} page={index} onPage={onIndex} renderPage={renderPage} position={position} />
    </>
  );
}
