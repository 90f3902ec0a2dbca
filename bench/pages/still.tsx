import { createElement, type ReactNode } from 'react';
import { Text, View, type TextStyle } from 'react-native';

/** The bare minimum: the views and texts that are on the page, with fixed contents and styles. */
export function stillOf(element: Element, key: number): ReactNode {
  const { display, flexDirection, padding, gap, fontSize, color, backgroundColor } = getComputedStyle(element);
  const children = Array.from(element.childNodes, (child, index) =>
    child instanceof Element ? stillOf(child, index) : child.textContent,
  );
  if (element instanceof SVGElement) {
    const attributes = Array.from(element.attributes, ({ name, value }) => [name, value] as const);
    const drawn = attributes.filter(([name]) => /^(d|fill|width|height|viewBox|preserveAspectRatio)$/.test(name));
    return createElement(element.tagName, { key, ...Object.fromEntries(drawn) }, children);
  }
  const isText = display === 'inline' || children.some((child) => typeof child === 'string');
  const style = { padding, fontSize, color, backgroundColor } as unknown as TextStyle;
  if (isText) {
    return (
      <Text key={key} style={style}>
        {children}
      </Text>
    );
  }
  return (
    <View key={key} style={[style, { flexDirection: flexDirection as 'row', gap: Number.parseFloat(gap) || 0 }]}>
      {children}
    </View>
  );
}
