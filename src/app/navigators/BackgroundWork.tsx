import {useEffect} from 'react';
import {UnsentEdits} from '@/journeys/UnsentEdits';
import {firstMapReady} from '@/map/firstMapReady';
import {preloadImages} from '@/platform/media';
import {preloadedPictures} from './preloadedPictures';

/** What the app does after its start, whichever screen is open. */
export function BackgroundWork() {
  useEffect(() => void firstMapReady.then(() => preloadImages(preloadedPictures)), []);
  return <UnsentEdits />;
}
