import { useEffect, useState, type ComponentType } from 'react';

interface Part<Props> {
  default: ComponentType<Props>;
}

/**
 * A component whose code is loaded when it is first drawn. React's own `lazy` holds what it shows back for 0.3 s, so
 * that placeholders do not flicker; this one draws it at once.
 */
export function later<Props extends object>(
  load: () => Promise<Part<Props>>,
  Waiting: ComponentType = () => null,
): ComponentType<Props> {
  let loaded: ComponentType<Props> | undefined;
  return function Later(props) {
    const [Content, setContent] = useState(() => loaded);
    useEffect(() => {
      if (loaded) return;
      void load().then((part) => {
        loaded = part.default;
        setContent(() => part.default);
      });
    }, []);
    return Content ? <Content {...props} /> : <Waiting />;
  };
}
