import {useState} from 'react';
import {Text} from '../../designSystem/Text';
import {TabStrip} from '../../tabs/TabStrip';
import {Section, Specimen} from './parts';

export const Tabs = () => (
  <Section title="TabStrip">
    <Specimen name="more than fit">
      <StripSpecimen labels={['Days 1 to 2', 'Day 3', 'Days 4 to 5', 'Day 6', 'Days 7 to 8']} />
    </Specimen>
    <Specimen name="two">
      <StripSpecimen labels={['Overview', 'Days']} />
    </Specimen>
  </Section>
);

function StripSpecimen({labels}: {labels: string[]}) {
  const [selected, setSelected] = useState(labels.length - 1);
  return (
    <>
      <TabStrip labels={labels} selected={selected} onPress={setSelected} />
      <Text className="bg-white p-3">{labels[selected]}</Text>
    </>
  );
}
