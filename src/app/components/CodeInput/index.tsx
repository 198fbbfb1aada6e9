import {useEffect, useId, useRef, useState} from 'react';
import {Keyboard, Platform, StyleSheet, View, type KeyboardTypeOptions, type TextInputProps} from 'react-native';

import {FieldInput, FieldMessage} from '@/app/components/FieldParts';
import {Text} from '@/app/components/Text';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors} from '@/app/styles';
import {hideFromRecording} from '@/platform/monitoring';
import {apiConstants} from '@/utils/errors';

import {strings} from './texts';

/** The length of a complete code. */
export const CELL_COUNT = 6;

const CELLS = Array.from({length: CELL_COUNT}, (_, place) => place);

// Messages often group a code's characters, and the separators get copied with it.
const SEPARATORS = /[\s\-\u2010-\u2015]/g;

/** The field's value after `text` has been typed, pasted or autofilled over `code`. */
const readCode = (text: string, code: string): string => {
  const typed = text.replace(SEPARATORS, '');
  const added = typed.startsWith(code) ? typed.slice(code.length) : '';
  // A whole code that is pasted after an earlier one replaces it.
  return (added.length >= CELL_COUNT ? added : typed).slice(0, CELL_COUNT);
};

export const isCodeMismatch = (error: unknown): boolean => error === apiConstants.CodeMismatchException;

const getMessage = (error?: string, errorMessage?: string): string | undefined => {
  if (errorMessage || !error) return errorMessage;
  return isCodeMismatch(error) ? strings.INVALID_CODE() : strings.DEFAULT_ERROR();
};

/** Keeps the cursor after the last character, because the input's own text is invisible. */
const useCursorAtEnd = (code: string): Pick<TextInputProps, 'selection' | 'onSelectionChange'> => {
  const [selection, setSelection] = useState<TextInputProps['selection']>();
  return {
    selection,
    onSelectionChange: ({nativeEvent: {selection: chosen}}) => {
      const isBefore = chosen.start === chosen.end && chosen.end < code.length;
      setSelection(isBefore ? {start: code.length, end: code.length} : undefined);
    },
  };
};

interface Props {
  /** The code, when the input is controlled. */
  code?: string;
  setCode?: (code: string) => void;
  onChangeCode?: (code: string) => void;
  /** Called once for each new complete code. */
  onFulfill: (code: string) => void;
  /** The identity service's error code. */
  error?: string;
  /** Shown instead of the message for `error`. */
  errorMessage?: string;
  keyboardType?: KeyboardTypeOptions;
  /** The code is being checked: any error is from the previous try, and the next one is announced even if it is the same. */
  isChecking?: boolean;
}

/** Six cells for a one-time code: typed, pasted, or filled in by the phone when the message arrives. */
export const CodeInput = ({
  code,
  setCode,
  onChangeCode,
  onFulfill,
  error,
  errorMessage,
  keyboardType = 'numeric',
  isChecking = false,
}: Props) => {
  const errorId = useId();
  const [ownCode, setOwnCode] = useState('');
  const [hasFocus, setFocus] = useState(false);
  const shownCode = code || ownCode;
  const message = getMessage(error, errorMessage);
  const cursor = useCursorAtEnd(shownCode);

  useEffect(hideFromRecording, []);

  const lastCode = useRef('');
  useEffect(() => {
    const isNew = shownCode !== lastCode.current;
    lastCode.current = shownCode;
    if (!isNew || shownCode.length !== CELL_COUNT) return;
    Keyboard.dismiss();
    onFulfill(shownCode);
  });

  const handleChange = (text: string) => {
    const next = readCode(text, shownCode);
    (setCode ?? setOwnCode)(next);
    onChangeCode?.(next);
  };

  return (
    <View style={styles.field}>
      <View aria-hidden style={styles.cells}>
        {CELLS.map(place => {
          const isNext = hasFocus && place === Math.min(shownCode.length, CELL_COUNT - 1);
          return (
            <View key={place} style={[styles.cell, isNext && styles.nextCell, Boolean(message) && styles.wrongCell]}>
              {isNext && !shownCode[place] && <View style={styles.cursor} />}
              <Text mHeading style={[styles.character, Boolean(message) && styles.wrongCharacter]}>
                {shownCode[place]}
              </Text>
            </View>
          );
        })}
      </View>
      <FieldInput
        {...cursor}
        autoCapitalize="none"
        autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
        autoFocus
        blurOnSubmit
        error={message}
        errorId={errorId}
        keyboardType={keyboardType}
        label={accessibleNames.code}
        onBlur={() => setFocus(false)}
        onChange={handleChange}
        onFocus={() => setFocus(true)}
        style={styles.input}
        textContentType="oneTimeCode"
        value={shownCode}
      />
      <View style={styles.message}>
        <FieldMessage id={errorId} isOutdated={isChecking} style={styles.messageText}>
          {message}
        </FieldMessage>
      </View>
    </View>
  );
};

const CELL_HEIGHT = 53;

const styles = StyleSheet.create({
  field: {width: '100%'},
  cells: {flexDirection: 'row', justifyContent: 'space-between', gap: 4},
  cell: {
    flex: 1,
    maxWidth: 43,
    height: CELL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.grey100,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  nextCell: {borderColor: colors.basil500},
  wrongCell: {borderColor: colors.red},
  cursor: {position: 'absolute', width: 2, height: 24, borderRadius: 1, backgroundColor: colors.basil500},
  character: {textTransform: 'none'},
  wrongCharacter: {color: colors.red},
  // Covers the cells and receives their touches. Phones ignore touches on a fully transparent input.
  input: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: CELL_HEIGHT,
    padding: 0,
    fontSize: 16,
    color: colors.transparent,
    opacity: 0.015,
  },
  message: {flexDirection: 'row'},
  messageText: {marginTop: 15, textAlign: 'center'},
});
