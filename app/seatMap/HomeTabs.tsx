import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { reaction } from 'mobx';
import { useContext, useEffect, useState } from 'react';
import { TicketStore } from '@/data/stores';
import type { Navigation } from '@/ui/screen';
import { SeatMapStore } from './store';

const isAway = () =>
  TicketStore.moving || TicketStore.rounding || TicketStore.target !== undefined || SeatMapStore.codes.length > 0;

/** The home tabs give way to the bars of the map. Draws nothing, so that the change reaches no seat. */
export function HomeTabs({ navigation }: { navigation: Navigation }) {
  const [height] = useState(useContext(BottomTabBarHeightContext));
  useEffect(
    () =>
      reaction(isAway, (away) =>
        requestAnimationFrame(() => navigation.setOptions({ tabBarStyle: away ? { display: 'none' } : { height } })),
      ),
    [navigation, height],
  );
  return null;
}
