import type {ComponentProps, ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Teaser} from '@/ui/cards/Teaser';
import {Body} from '@/ui/text/Body';
import {Paragraph} from '@/ui/text/Paragraph';

type Props = Pick<
  ComponentProps<typeof Teaser>,
  'direction' | 'thumbnailUrl' | 'title' | 'style'
> & {
  /** Without it, `renderEndContent` and `meta` aren't shown, either. */
  subtitle?: string;
  renderEndContent?: () => ReactNode;
  /** Shown at the end, in bold. */
  meta?: string;
};

/** A place or a sight of a route, with its picture and name. */
export const AreaTeaser = ({
  direction = 'vertical',
  subtitle,
  renderEndContent,
  meta,
  ...rest
}: Props) => (
  <Teaser
    direction={direction}
    {...rest}
    endContent={() =>
      !!subtitle && (
        <>
          <Body size="sm" color="secondary">
            {subtitle}
          </Body>
          {renderEndContent?.()}
          {!!meta && (
            <Paragraph isSmall isLocalized style={styles.meta}>
              {meta}
            </Paragraph>
          )}
        </>
      )
    }
  />
);

const styles = StyleSheet.create({meta: {width: '100%', textAlign: 'right', fontWeight: '700'}});
