import {useEffect, useState} from 'react';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {useUserId} from '@/core/useAuth';
import {useEditSession} from '../edit/queue/useEditSession';

/** Whether the page is in edit mode. Other screens set this with the parameter `editMode`. */
export function useEditMode(journeyId?: string) {
  const navigation = useNavigation<ScreenNavigation>();
  const {params} = useRoute<RouteProp<Routes, 'journeyDetailsScreen'>>();
  const wanted = params?.editMode;
  const [editMode, setEditMode] = useState(wanted === true);
  if (wanted !== undefined && wanted !== editMode) setEditMode(wanted);
  useEffect(() => {
    if (wanted !== undefined) navigation.setParams({editMode: undefined});
  }, [navigation, wanted]);
  const userId = useUserId();
  // End edit mode when the author is signed out, which the service or another tab can do.
  useEffect(() => () => setEditMode(false), [userId]);

  useEditSession(editMode, journeyId);
  useEffect(() => {
    // Dragging an activity could also trigger the gesture that goes back.
    navigation.setOptions({gestureEnabled: !editMode});
  }, [navigation, editMode]);
  return {editMode, setEditMode};
}

type ScreenNavigation = {
  setOptions(options: {gestureEnabled: boolean}): void;
  setParams(params: Partial<Routes['journeyDetailsScreen']>): void;
};
