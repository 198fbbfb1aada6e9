import {StyleSheet, View} from 'react-native';

import {spacingTokens} from '@/app/styles';

import {ShareButton, type ShareButtonProps} from './ShareButton';
import {SHARING_OPTIONS, type SharingOption} from './appInfo';

interface Props extends Omit<ShareButtonProps, 'appName'> {
  whatsappMessage: string;
  exclude?: SharingOption;
}

/** A button for each share target. */
export const ShareButtons = ({message, whatsappMessage, exclude, ...props}: Props) => (
  <View style={[styles.row, props.useIconNames && styles.spaced]}>
    {Object.values(SHARING_OPTIONS)
      .filter(appName => appName !== exclude)
      .map(appName => (
        <ShareButton
          key={appName}
          {...props}
          appName={appName}
          message={appName === SHARING_OPTIONS.WHATSAPP ? whatsappMessage : message}
        />
      ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'center'},
  spaced: {gap: spacingTokens.SPACING_XS},
});
