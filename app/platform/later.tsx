import { useEffect, useState, type ComponentType, type FunctionComponent } from 'react';

interface Part<Props> {
  default: ComponentType<Props>;
}

interface Meanwhile {
  Waiting: FunctionComponent;
  /** When the code cannot be had. It is asked for again when the component is next drawn anew. */
  Missing: FunctionComponent;
}

const Nothing = () => null;

/**
 * A component whose code is loaded when it is first drawn. React's own `lazy` holds what it shows back for 0.3 s, so
 * that placeholders do not flicker; this one draws it at once.
 */
export function later<Props extends object>(
  load: () => Promise<Part<Props>>,
  { Waiting, Missing }: Meanwhile = { Waiting: Nothing, Missing: Nothing },
): ComponentType<Props> {
  let loaded: ComponentType<Props> | undefined;
  const bring = async () => {
    loaded ??= (await load()).default;
  };
  return function Later(props) {
    const [Content, setContent] = useState(() => loaded);
    useEffect(() => {
      // Also where it has come since this was drawn, for somebody else.
      const show = () => setContent(() => loaded ?? Missing);
      bring().then(show, show);
    }, []);
    return Content ? <Content {...props} /> : <Waiting />;
  };
}
