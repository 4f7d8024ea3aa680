import {useState} from 'react';
import {IconSet} from '../../IconSet';
import {ListItem} from '../../rows/ListItem';
import {Text} from '../../designSystem/Text';
import {colors} from '../../theme/palette';
import {Section, Example} from './parts';

const Arrow = () => <IconSet.UIBig.ArrowRight fill={colors.green} />;

export function Rows() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  return (
    <Section title={`List rows, pressed ${presses} times`}>
      <Example name="ListItem">
        <ListItem title="app.main-menu.favourites" />
      </Example>
      <Example name="with icon, subtitle and label, can be pressed">
        <ListItem
          icon={Arrow}
          title="app.main-menu.favourites"
          subtitle="error.connection"
          rightLabel="38"
          isRightLabelLocalized
          handlePress={press}
        />
      </Example>
      <Example name="label that is a link, in a row that can be pressed">
        <ListItem
          title="Stellplatz Immenstaad"
          isLocalized
          rightLabel="general.button.close"
          handleRightLabelPress={press}
          handlePress={press}
        />
      </Example>
      <Example name="copies its text">
        <ListItem
          title="47.6669, 9.3646"
          isLocalized
          clipboardValue="47.6669, 9.3646"
          clipboardCopyMessage="Coordinates copied"
        />
      </Example>
      <Example name="content below the row">
        <ListItem
          title="app.main-menu.favourites"
          renderContent={() => <Text className="pb-4">renderContent</Text>}
        />
      </Example>
      <Example name="content instead of a title">
        <ListItem renderContent={() => <Text>renderContent</Text>} />
      </Example>
    </Section>
  );
}
