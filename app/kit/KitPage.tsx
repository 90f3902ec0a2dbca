import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { KWBButtonGroup, KWBText, KWBView } from '@/ui';
import type * as kit from '@/ui';
import { appStyles, SchemeContext, useScheme, type Scheme } from '@/ui/theme';
import { barSamples } from './barSamples';
import { basicSamples } from './basicSamples';
import { chartSamples } from './chartSamples';
import { fieldSamples } from './fieldSamples';
import { paperSamples } from './paperSamples';
import type { Sample } from './sample';
import { deviceSamples, screenSamples } from './screenSamples';
import { settingSamples } from './settingSamples';
import { sharedSamples } from './sharedSamples';
import { textSamples } from './textSamples';
import { setTextSize } from './textSize';

/** Taken from the kit's own index: a component without a sample fails the type check by its name. */
type KitName = Extract<keyof typeof kit, `KWB${string}`>;

const samples: Record<KitName, Sample> = { ...basicSamples, ...fieldSamples, ...deviceSamples };

const others = {
  ...barSamples,
  ...chartSamples,
  ...sharedSamples,
  ...settingSamples,
  ...textSamples,
  ...screenSamples,
  ...paperSamples,
};

const schemes: Scheme[] = ['light', 'dark'];
const SIDE_BY_SIDE = 700;
const sizes = [1, 1.5];

function Shown({ name, sample }: { name: string; sample: Sample }) {
  return (
    <KWBView define="content" style={{ flex: 1, padding: 12, minWidth: 0 }}>
      <KWBText define="label" style={appStyles.heading}>
        {name}
      </KWBText>
      {Object.entries(sample).map(([state, drawn]) => (
        <View key={state} style={{ marginTop: 10 }}>
          <KWBText define="subtext" style={appStyles.blockquote}>
            {state}
          </KWBText>
          {drawn}
        </View>
      ))}
    </KWBView>
  );
}

/** Every component of the kit in its states, in light and dark. A development aid that no release contains. */
export function KitPage() {
  const isWide = useWindowDimensions().width >= SIDE_BY_SIDE;
  const [chosen, setChosen] = useState(schemes.indexOf(useScheme()));
  const [textSize, setChosenSize] = useState(0);
  const shown = isWide ? schemes : schemes.slice(chosen, chosen + 1);
  return (
    <View style={{ flex: 1 }}>
      {setTextSize && (
        <KWBButtonGroup
          buttons={sizes.map((size) => `Cỡ chữ ${size}`)}
          selectedIndex={textSize}
          onPress={(index) => {
            setChosenSize(index);
            setTextSize?.(sizes[index] ?? 1);
          }}
        />
      )}
      {!isWide && <KWBButtonGroup buttons={['Sáng', 'Tối']} selectedIndex={chosen} onPress={setChosen} />}
      <ScrollView>
        {Object.entries({ ...samples, ...others }).map(([name, sample]) => (
          <View key={name} style={{ flexDirection: 'row' }} testID={name}>
            {shown.map((scheme) => (
              <SchemeContext key={scheme} value={scheme}>
                <Shown name={name} sample={sample} />
              </SchemeContext>
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
