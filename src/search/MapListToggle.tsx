import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {testProperties} from '@/ui/testProperties';
import {colors} from '@/ui/theme/tokens';

type Props = {
  onPress: () => void;
  /** The map shows now: a press opens the list. */
  showMap: boolean;
  variant?: 'light' | 'dark';
  noText?: boolean;
  addShadow?: boolean;
  showBorder?: boolean;
};

/** Switches between the map and the list of the same sites, and shows the one that a press opens. */
export function MapListToggle({
  onPress,
  showMap,
  variant = 'light',
  noText = false,
  addShadow = false,
  showBorder = false,
}: Props) {
  const {formatMessage} = useIntl();
  const label = formatMessage(
    showMap ? 'app.search.viewmode.option.list' : 'app.search.viewmode.option.map',
  );
  const isLight = variant === 'light';
  return (
    <Touchable
      className={cn(
        'h-12 flex-row items-center justify-center gap-2 rounded-xl px-4',
        isLight ? 'bg-white' : 'bg-brand-tr-pinegreen',
        addShadow && 'tr-shadow',
        showBorder && 'border border-neutral90',
      )}
      accessibilityLabel={label}
      onPress={onPress}
      {...testProperties('mapListToggle')}
    >
      <Icon
        name={showMap ? 'list' : 'map_switch'}
        size={20}
        fill={colors[isLight ? 'brand-tr-pinegreen' : 'base-white']}
      />
      {!noText && (
        <Text weight="semibold" color={isLight ? 'ui-secondary' : 'white'}>
          {label}
        </Text>
      )}
    </Touchable>
  );
}
