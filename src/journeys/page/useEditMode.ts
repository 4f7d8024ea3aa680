import {useEffect, useState} from 'react';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {useUserId} from '@/core/useAuth';
import {useEditing} from '../edit/useEditing';

/** Whether the author is changing the journey. Other screens switch it by the parameter of that name. */
export function useEditMode(journeyId?: string) {
  const navigation = useNavigation<Adjustable>();
  const {params} = useRoute<RouteProp<Routes, 'journeyDetailsScreen'>>();
  const wanted = params?.editMode;
  const [editMode, setEditMode] = useState(wanted === true);
  if (wanted !== undefined && wanted !== editMode) setEditMode(wanted);
  useEffect(() => {
    if (wanted !== undefined) navigation.setParams({editMode: undefined});
  }, [navigation, wanted]);
  const userId = useUserId();
  // Ends with the session of the author, which the service or another tab can close.
  useEffect(() => () => setEditMode(false), [userId]);

  useEditing(editMode, journeyId);
  useEffect(() => {
    // A finger that drags an activity could go back with the same movement.
    navigation.setOptions({gestureEnabled: !editMode});
  }, [navigation, editMode]);
  return {editMode, setEditMode};
}

type Adjustable = {
  setOptions(options: {gestureEnabled: boolean}): void;
  setParams(params: Partial<Routes['journeyDetailsScreen']>): void;
};
