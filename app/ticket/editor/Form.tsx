import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { View } from 'react-native';
import { Toast } from '@/core/dialogs';
import { KWBScrollView, type ScrollHandle } from '@/ui';
import { Chips } from './Chips';
import type { Desk } from './desk';
import { errorOrder } from './drafts/reducer';
import { contactRows } from './rows/contactRows';
import type { Row } from './rows/fields';
import { moneyRows } from './rows/moneyRows';

/** From top to bottom. */
const body: Record<'detail' | 'pay', readonly Row[]> = {
  detail: [Chips, ...contactRows, ...moneyRows],
  pay: [Chips, ...moneyRows],
};

export interface FormHandle {
  setHinting: (isHinting: boolean) => void;
  /** Brings the first refusal into view, so that none is silent. */
  showRefusal: () => void;
}

const EDGE = 15;

export function Form({ ref, desk }: { ref: Ref<FormHandle>; desk: Desk }) {
  const [isHinting, setHinting] = useState(false);
  const scroll = useRef<ScrollHandle>(null);
  const content = useRef<View>(null);
  useImperativeHandle(ref, () => ({
    setHinting,
    showRefusal() {
      const { errors } = desk.view();
      const refused = errorOrder.filter((field) => errors[field]);
      const row = refused.map((field) => desk.rowOf(field).current).find(Boolean);
      if (row && content.current) {
        row.measureLayout(content.current, (_x, y) => scroll.current?.scrollToOffset(Math.max(0, y - EDGE)));
      } else if (refused[0]) {
        Toast.show(errors[refused[0]] ?? '');
      }
    },
  }));
  return (
    <KWBScrollView ref={scroll} extraHeight={200} {...(isHinting && { keyboardDismissMode: 'none' })}>
      <View ref={content} style={{ padding: EDGE }}>
        {body[desk.view().mode].map((Part, index) => (
          <Part key={index} />
        ))}
      </View>
    </KWBScrollView>
  );
}
