import type {PoiType} from '@/api/apiV1/types.gen';
import {dynamicId, type DynamicId, type MessageId} from '@/i18n/messageIds';
import type {IconName} from '@/ui/Icon';

type Kind = {icon: IconName; label: MessageId};
const kinds: Record<PoiType, Kind> = {
  camperplace: {icon: 'camper', label: 'filters.label.poiType.camperplace'},
  camping: {icon: 'camping', label: 'filters.label.poiType.camping'},
  microcamping: {icon: 'microcamping', label: 'quickfilters.label.poiType.microcamping'},
  serviceplace: {icon: 'camperserviceplek', label: 'filters.label.poiType.serviceplace'},
};
/** The services may know kinds that the app doesn't. */
const kindOf = (type: string) => kinds[type as PoiType] as Kind | undefined;

export const getPoiTypeIconName = (type: string): IconName => kindOf(type)?.icon ?? 'camping';

export const getPoiTypeLabelKey = (type: string): MessageId | DynamicId =>
  kindOf(type)?.label ?? dynamicId(`filters.label.poiType.${type}`);
