import {FlatList} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {CamperRouteSight} from '@/api/apiV1/types.gen';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Teaser} from '@/ui/cards/Teaser';
import {Body} from '@/ui/text/Body';

export const SightsCarousel = ({sights}: {sights: readonly CamperRouteSight[]}) => (
  <FlatList
    horizontal
    data={sights}
    keyExtractor={({id}) => String(id)}
    renderItem={({item}) => <SmallSightItem sight={item} />}
    showsHorizontalScrollIndicator={false}
    className="-mx-4"
    contentContainerClassName="gap-4 px-4"
  />
);

function SmallSightItem({sight}: {sight: CamperRouteSight}) {
  const {navigate} = useNavigation();
  const {formatMessage} = useIntl();
  return (
    <Touchable onPress={() => navigate(SCREENS.sightDetailScreen, {sight})}>
      <Teaser
        isSmall
        direction="vertical"
        thumbnailUrl={sight.photos?.[0]?.url}
        title={sight.title}
        titleNumberOfLines={2}
        endContent={() => (
          <Body size="sm" color="secondary">
            {sight.subtitle || formatMessage('routes.unknown.subtitle')}
          </Body>
        )}
      />
    </Touchable>
  );
}
