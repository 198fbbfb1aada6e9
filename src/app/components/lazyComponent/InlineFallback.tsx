import {StyleSheet, View} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {Loader} from '@/app/components/Loader';
import {colors} from '@/app/styles';
import {strings} from '@/config/texts/home';

import type {FallbackProps} from './types';

/** Fills the space of a screen, or of a part of one, that has not loaded. */
export const InlineFallback = ({status, onRetry}: FallbackProps) => (
  <View style={styles.fallback}>
    {status === 'slow' && <Loader isLate />}
    {status === 'failed' && <ErrorView description={strings.NETWORK_ERROR()} handleError={onRetry} title={null} />}
  </View>
);

const styles = StyleSheet.create({fallback: {flex: 1, backgroundColor: colors.white}});
