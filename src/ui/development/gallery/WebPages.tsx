import {Pressable, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {get} from '@/core/configRegistry';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {Text} from '../../designSystem/Text';
import {PageLoading, renderPageFailure} from '../../webView/PageStates';
import {Section, Example} from './parts';

/** Opens the web view as links and other screens do. */
export const WebPages = () => (
  <>
    <Section title="Our own pages">
      <Page name="Form" url={own('/trial/form')} />
      <Page name="Links of every kind" url={own('/trial/links')} />
      <Page name="What came with the request" url={own('/trial/headers')} />
      <Page name="Whole screen" url={own('/trial/links')} fullscreen />
      <Page name="Modal" url={own('/trial/form')} isModal />
    </Section>
    <Section title="Without a page to show">
      <Page name="No such host" url="https://nobody.invalid/" />
      <Example name="Loading">
        <View className="h-32">
          <PageLoading />
        </View>
      </Example>
      <Example name="Failed">
        <View className="h-32">{renderPageFailure(() => {})}</View>
      </Example>
    </Section>
    <Section title="URLs that open nothing">
      <Page name="Script" url="javascript:alert('A script ran')" />
      <Page name="File" url="file:///etc/hosts" />
      <Page name="Android app" url="intent://maps.google.com/#Intent;scheme=https;end" />
      <Page name="None" url="" />
    </Section>
  </>
);

const own = (path: string) => `${get('WEBSITE_BASE_URL')}${path}`;

type PageProps = {name: string; url: string; fullscreen?: boolean; isModal?: boolean};

function Page({name, url, fullscreen, isModal = false}: PageProps) {
  const {navigate} = useNavigation();
  const params = {url, fullscreen};
  const open = () =>
    isModal
      ? navigate(SCREENS.webViewModal, params)
      : navigate(NAVIGATORS.app, {screen: SCREENS.webView, params});
  return (
    <Pressable
      role="link"
      className="h-11 justify-center rounded-full bg-white px-4 tr-shadow-xs"
      onPress={open}
    >
      <Text>{name}</Text>
    </Pressable>
  );
}
