import type {ComponentType, ReactNode} from 'react';
import {View} from 'react-native';
import {Flag} from '../../Flag';
import {Text} from '../../designSystem/Text';
import {flagData} from '../../flagData';
import {AppIcons, Icon, type IconName} from '../../Icon';
import {IconSet} from '../../IconSet';
import {colors} from '../../theme/tokens';
import {Section} from './parts';

const names = Object.keys(AppIcons) as IconName[];
const pins: IconName[] = ['pin_tent', 'pin_truck', 'pin_install', 'city_pin'];

export const Icons = () => (
  <>
    <Section title="Icons by name">
      {names.map((name) => (
        <Tile key={name} name={name}>
          <Icon name={name} />
        </Tile>
      ))}
    </Section>
    <Section title="Colours and sizes">
      <Icon name="heart" size={16} />
      <Icon name="heartFilled" size={20} color="#ed1b24" />
      <Icon name="facilities_wifi" size={28} fill={colors['ui-primary']} />
      {pins.map((name) => (
        <Icon key={name} name={name} size={50} fill={colors['ui-primary']} />
      ))}
    </Section>
    <Group name="UIBig" members={IconSet.UIBig} />
    <Group name="UISmall" members={IconSet.UISmall} />
    <Group name="Terrain" members={IconSet.Terrain} />
    <Group name="Surroundings" members={IconSet.Surroundings} />
    <Group name="Facilities" members={IconSet.Facilities} />
    <Group name="Flags" members={IconSet.Flags} />
    <Section title="Flags by country">
      {['en', ...Object.keys(flagData)].map((code) => (
        <Tile key={code} name={code}>
          <Flag countryCode={code} className="w-9" />
        </Tile>
      ))}
    </Section>
  </>
);

type Member = ComponentType<{fill?: string; style?: undefined}>;
type GroupProps = {name: string; members: Readonly<Record<string, Member>>};

const Group = ({name, members}: GroupProps) => (
  <Section title={`IconSet.${name}`}>
    {Object.entries(members).map(([member, Drawing]) => (
      <Tile key={member} name={member}>
        <Drawing fill={colors['ui-secondary']} />
      </Tile>
    ))}
  </Section>
);

const Tile = ({name, children}: {name: string; children: ReactNode}) => (
  <View className="w-[72px] items-center gap-1">
    {children}
    <Text color="secondary" className="text-center text-[10px] leading-[12px]">
      {name.replaceAll('_', ' ')}
    </Text>
  </View>
);
