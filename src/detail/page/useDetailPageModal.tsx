import {useRef, useState, type ComponentType} from 'react';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId, type MessageId} from '@/i18n/messageIds';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {CustomModal, type CustomModalHandle} from '@/ui/overlays/CustomModal';
import {Paragraph} from '@/ui/text/Paragraph';
import {FacilitiesModalContent} from '../facilities/FacilitiesModalContent';
import {PoiTypesModalDescriptions} from '../facilities/PoiTypesModalDescriptions';
import {AboutUsModalContent} from '../intro/AboutUsModalContent';

/** The contents that the modal can show. */
export const OpenedModalType = {
  NONE: 'none',
  FACILITIES: 'facilities',
  READ_MORE_ABOUT_US: 'readmoreaboutus',
  GREENKEY_INFORMATION: 'greenkeyinformation',
  POI_TYPE_INFORMATION: 'poitypeinformation',
} as const;
export type OpenedModalType = (typeof OpenedModalType)[keyof typeof OpenedModalType];

type ModalContent = {title: MessageId; Content: ComponentType};

const contents: Partial<Record<OpenedModalType, ModalContent>> = {
  [OpenedModalType.FACILITIES]: {
    title: 'poi.details.amenities.title',
    Content: FacilitiesModalContent,
  },
  [OpenedModalType.READ_MORE_ABOUT_US]: {
    title: 'poi.aboutus.about.label',
    Content: AboutUsModalContent,
  },
  [OpenedModalType.GREENKEY_INFORMATION]: {
    title: 'poi.details.greenkey.title',
    Content: () => <Paragraph>{messageId('poi.details.greenkey.explanation')}</Paragraph>,
  },
  [OpenedModalType.POI_TYPE_INFORMATION]: {
    title: 'filters.label.poiType',
    Content: PoiTypesModalDescriptions,
  },
};

/** The modal that all sections of the page share, and a function to open it. */
export function useDetailPageModal() {
  const modal = useRef<CustomModalHandle>(null);
  const [type, setType] = useState<OpenedModalType>(OpenedModalType.NONE);
  const {poiV1} = useLocationBySitecodeParam();
  const {logEvent} = useAnalytics();
  const {formatMessage} = useIntl();
  const {title, Content} = contents[type] ?? {};
  return {
    openModal: (next: OpenedModalType) => {
      setType(next);
      if (next === OpenedModalType.FACILITIES) {
        logEvent(ANALYTICS_EVENT.SHOW_ALL_AMENITIES, {sitecode: poiV1?.sitecode ?? ''});
      }
      modal.current?.showModal();
    },
    modal: (
      <CustomModal
        ref={modal}
        aria-label={title ? formatMessage(title) : ''}
        containerStyle={sides}
      >
        {Content && <Content />}
      </CustomModal>
    ),
  };
}

const sides = {paddingHorizontal: 16};
