import {StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {colors, spacingTokens, typography} from '@/app/styles';
import {formatTimeToMinutesAndSeconds} from '@/utils/dates';

import {CountdownTimer} from './CountdownTimer';
import {strings} from './texts';

const WAIT_SECONDS = 90;

const getLabel = (remaining: number) =>
  `${strings.RESEND_CODE()} ${remaining > 0 ? `${strings.IN()} ${formatTimeToMinutesAndSeconds(remaining)}` : ''}`;

interface Props {
  isCodeSubmitting: boolean;
  onResendCode: () => void;
}

/** Asks for another code, once the last one has had time to arrive. */
export const ResendCode = ({isCodeSubmitting, onResendCode}: Props) => (
  <CountdownTimer initialTime={WAIT_SECONDS}>
    {(remaining, restart) => {
      const isDisabled = remaining > 0 || isCodeSubmitting;
      return (
        <IconButton
          disabled={isDisabled}
          link
          onPress={() => {
            restart();
            onResendCode();
          }}
          style={styles.link}
          textStyle={[styles.text, isDisabled && styles.disabledText]}
          title={getLabel(remaining)}
        />
      );
    }}
  </CountdownTimer>
);

const styles = StyleSheet.create({
  link: {marginVertical: spacingTokens.SPACING_LG},
  text: {...typography.xsHeading, color: colors.basil500, textAlign: 'center'},
  disabledText: {color: colors.basil100},
});
