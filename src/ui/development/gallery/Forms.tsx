import {useState} from 'react';
import {View} from 'react-native';
import {messageId} from '@/i18n/messageIds';
import {Text} from '../../designSystem/Text';
import {Checkbox} from '../../form/Checkbox';
import {ImageUpload} from '../../form/ImageUpload';
import {PasswordInput} from '../../form/PasswordInput';
import {RadioButton} from '../../form/RadioButton';
import {Rating} from '../../form/Rating';
import {Select} from '../../form/Select';
import {Switch} from '../../form/Switch';
import {TextInput} from '../../form/TextInput';
import {IconSet} from '../../IconSet';
import {ExampleForm} from './ExampleForm';
import {Section, Example} from './parts';

export const Forms = () => (
  <>
    <Section title="A form with every field">
      <ExampleForm />
    </Section>
    <Section title="Texts">
      <Example name="TextInput">
        <TextInput
          label="create-account.email.label"
          placeholder="create-account.email.placeholder"
        />
      </Example>
      <Example name="TextInput error">
        <TextInput
          label="create-account.email.label"
          value="marit@example"
          error="forms.errors.email.incorrect"
        />
      </Example>
      <Example name="TextInput isDisabled">
        <TextInput label="create-account.email.label" value="marit@example.org" isDisabled />
      </Example>
      <Example name="TextInput maxLength onClear rightIcon">
        <ClearableInput />
      </Example>
      <Example name="PasswordInput">
        <PasswordInput label="create-account.details.password.label" value="Summer" />
      </Example>
      <Example name="PasswordInput error">
        <PasswordInput
          label="create-account.details.password.label"
          value="Summer"
          error="forms.errors.password.notvalid"
        />
      </Example>
    </Section>
    <Section title="Choices">
      {[false, true].map((isChecked) => (
        <Example key={String(isChecked)} isSmall name={isChecked ? 'isChecked' : 'not checked'}>
          <View className="gap-6">
            <Checkbox isChecked={isChecked}>{messageId('app.search.viewmode.option.map')}</Checkbox>
            <Checkbox isChecked={isChecked} isDisabled>
              <Text>isDisabled</Text>
            </Checkbox>
            <RadioButton value="map" isChecked={isChecked}>
              {messageId('app.search.viewmode.option.map')}
            </RadioButton>
            <RadioButton value="map" isChecked={isChecked} isDisabled>
              <Text>isDisabled</Text>
            </RadioButton>
            <Switch label="Switch" isOn={isChecked} onChange={() => {}} />
          </View>
        </Example>
      ))}
      <Example name="Select">
        <ExampleSelect />
      </Example>
    </Section>
    <Section title="Stars and photos">
      <Example name="Rating error">
        <Rating label="add-review.ratingTitle" error="add-review.rating.error-message" />
      </Example>
      <Example name="ImageUpload error">
        <ImageUpload onChange={() => {}} error="forms.errors.generic.required" />
      </Example>
    </Section>
  </>
);

const months = ['June', 'July', 'August'].map((label) => ({key: label, label}));

function ExampleSelect() {
  const [month, setMonth] = useState('July');
  return <Select label="Month" items={months} selected={month} onChange={setMonth} />;
}

function ClearableInput() {
  const [text, setText] = useState('Lake Constance');
  return (
    <TextInput
      label="add-review.description"
      value={text}
      maxLength={60}
      rightIcon={IconSet.UIBig.Search}
      onChange={setText}
      onClear={() => setText('')}
    />
  );
}
