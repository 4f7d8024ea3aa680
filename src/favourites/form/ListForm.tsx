import {KeyboardAvoidingView, StatusBar, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import * as v from 'valibot';
import {IS_IOS} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId, messageId, type MessageId} from '@/i18n/messageIds';
import {keyboard} from '@/platform/keyboard';
import {TRButton} from '@/ui/buttons/TRButton';
import {FormTextInput} from '@/ui/form/formFields';
import {requiredText} from '@/ui/form/rules';
import {withForm} from '@/ui/form/withForm';
import {Body} from '@/ui/text/Body';
import {H1} from '@/ui/text/H1';
import {moderateScale} from '@/ui/theme/scale';
import {SaveBar} from '../lists/SaveBar';
import {useInitialValues} from './useInitialValues';
import {useListFormParams, type ListFormParams} from './useListFormParams';
import {useSaveList} from './useSaveList';

const MAX_NAME_LENGTH = 60;
const MAX_DESCRIPTION_LENGTH = 300;
const tooLong = 'favorites.error.generic.tooLong' satisfies MessageId;

const rules = v.object({
  name: v.pipe(v.string(), v.trim(), requiredText, v.maxLength(MAX_NAME_LENGTH, tooLong)),
  description: v.pipe(v.string(), v.maxLength(MAX_DESCRIPTION_LENGTH, tooLong)),
});

const headings: Record<ListFormParams['mode'], MessageId> = {
  add: 'favorites.list.create',
  add_shared: 'favorites.list.addShared',
  edit: 'favorites.list.edit',
};

/** Name and description of a list. */
export const ListForm = withForm(
  rules,
  useInitialValues,
)(() => {
  const {mode} = useListFormParams();
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  const {save, isSaving, askToDelete} = useSaveList();
  const year = new Date().getFullYear();
  return (
    <KeyboardAvoidingView
      className="flex-1 bg-white"
      behavior={IS_IOS ? 'padding' : undefined}
      keyboardVerticalOffset={bottom + KEYBOARD_OFFSET}
    >
      <StatusBar barStyle="dark-content" />
      <keyboard.ScrollView
        className="flex-1"
        contentContainerClassName="gap-6 px-4 pt-2 pb-6"
        keyboardShouldPersistTaps="handled"
      >
        <View className="gap-2">
          <H1 style={large}>{messageId(headings[mode])}</H1>
          {mode === 'add_shared' && (
            <Body size="sm" color="secondary">
              {formatMessage('favorites.list.description.addShared')}
            </Body>
          )}
        </View>
        <FormTextInput
          name="name"
          label="favorites.list.name"
          placeholder={dynamicId(formatMessage('favorites.list.name-placeholder', {year}))}
          maxLength={MAX_NAME_LENGTH}
          autoCapitalize="sentences"
        />
        <FormTextInput
          name="description"
          label="favorites.list.description"
          placeholder="favorites.list.description-placeholder"
          maxLength={MAX_DESCRIPTION_LENGTH}
          autoCapitalize="sentences"
          isMultiline
        />
        {mode === 'edit' && (
          <TRButton
            variant="warning"
            title={formatMessage('favorites.list.delete')}
            onPress={askToDelete}
          />
        )}
      </keyboard.ScrollView>
      <SaveBar variant="CTARounded" isBusy={isSaving} onPress={save} />
    </KeyboardAvoidingView>
  );
});

/** Height of the header, plus a gap between the form and the keyboard. */
const KEYBOARD_OFFSET = 110;
const large = {fontSize: moderateScale(30), lineHeight: moderateScale(34)};
