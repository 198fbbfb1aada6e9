import {type ReactNode, useState} from 'react';
import {
  ActivityIndicator,
  Keyboard,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import {FieldInput} from '@/app/components/FieldParts';
import {Icon} from '@/app/components/Icon';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, spacingTokens, typography} from '@/app/styles';
import {useLatestRequest} from '@/app/useLatestRequest';
import {getPlaceDetails, type Prediction} from '@/platform/places';
import type {Place} from '@/utils/places';

import {AutocompleteRow} from './AutocompleteRow';
import {getPredefinedPlaces, isCurrentLocation, type PredefinedPlace, type Row, ROW_HEIGHT} from './rows';
import {useFocusWithin} from './useFocusWithin';
import {usePredictions} from './usePredictions';

export interface PlacesAutocompleteProps {
  onPress: (prediction: Prediction, details: Place) => void;
  onCurrentLocation?: () => void;
  textInputProps: {
    value?: string | null;
    onChangeText: (text: string) => void;
    onFocus?: () => void;
    onBlur?: () => void;
  };
  clearTextInput?: () => void;
  placeholder?: string;
  /** With "auto" the list is shown while the field has the focus. */
  displayList?: boolean | 'auto';
  /** The rows above the predictions: by default the one for the current location. */
  predefinedPlaces?: readonly PredefinedPlace[];
  hideTextInput?: boolean;
  /** Shows a spinner in the field, for instance while the device finds its position. */
  loading?: boolean;
  /** Takes the height that the screen has left, and a longer list scrolls. Otherwise it grows with the list. */
  fill?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Rendered below the field. The list opens over it. */
  children?: ReactNode;
}

const FIELD_HEIGHT = 53;
const LIST_BORDERS = 2;

// In a browser a press would blur the field first, and a screen that then closes the list would lose the press.
const keepFocus = Platform.OS === 'web' && {onMouseDown: (event: Event) => event.preventDefault()};

/** A text field that lists the places that match it. A scroll view around it needs `keyboardShouldPersistTaps`. */
export const PlacesAutocomplete = ({
  onPress,
  onCurrentLocation,
  textInputProps: {value, onChangeText, onFocus, onBlur},
  clearTextInput,
  placeholder = '',
  displayList = 'auto',
  predefinedPlaces = getPredefinedPlaces(),
  hideTextInput = false,
  loading = false,
  fill = false,
  containerStyle,
  children,
}: PlacesAutocompleteProps) => {
  const text = value ?? '';
  const {isFocused, enter, leave} = useFocusWithin(onBlur);
  // A text that the screen has filled in is not searched for until the customer turns to the field.
  const [isInUse, setInUse] = useState(false);
  const isListShown = displayList === 'auto' ? isFocused : displayList;
  const {predictions, searchAgain} = usePredictions(text, isListShown && isInUse);
  const {pending, start, cancel} = useLatestRequest<string>();

  const finish = () => {
    setInUse(false);
    Keyboard.dismiss();
    leave();
  };

  const choose = (row: Row) => {
    if (isCurrentLocation(row)) {
      cancel();
      finish();
      onCurrentLocation?.();
    } else if (pending !== row.place_id) {
      void start(row.place_id, async isCurrent => {
        const details = await getPlaceDetails(row);
        if (!details || !isCurrent()) return;
        finish();
        onPress(row, details);
      });
    }
  };

  const handleFocus = () => {
    enter();
    setInUse(true);
    onFocus?.();
  };

  const handleChange = (typed: string) => {
    cancel();
    setInUse(true);
    onChangeText(typed);
  };

  const clear = () => {
    cancel();
    clearTextInput?.();
  };

  const rows = isListShown ? [...predefinedPlaces, ...predictions] : [];
  const top = hideTextInput ? 0 : FIELD_HEIGHT;
  const size = fill ? styles.fill : {minHeight: top + rows.length * ROW_HEIGHT + LIST_BORDERS};

  return (
    <View style={[styles.container, size, containerStyle]}>
      {!hideTextInput && (
        <View style={[styles.field, isFocused && styles.focused]}>
          {loading ? (
            <ActivityIndicator aria-label={accessibleNames.loading} color={colors.success500} style={styles.spinner} />
          ) : (
            <Icon color={colors.success500} name="location-outline" size={20} />
          )}
          <FieldInput
            autoComplete="off"
            label={accessibleNames.address}
            onBlur={leave}
            onChange={handleChange}
            onFocus={handleFocus}
            onTextSubmitEditing={searchAgain}
            placeholder={placeholder}
            placeholderTextColor={colors.grey300}
            returnKeyType="search"
            style={styles.input}
            value={text}
          />
          {text !== '' && (
            <Touchable
              {...keepFocus}
              accessibilityLabel={accessibleNames.delete}
              onBlur={leave}
              onFocus={enter}
              onPress={clear}
              style={styles.clear}
            >
              <Icon color={colors.grey200} name="close-circle-outline" size={20} />
            </Touchable>
          )}
        </View>
      )}
      {rows.length > 0 && (
        <View {...keepFocus} style={[styles.overlay, {top}]}>
          <ScrollView
            bounces={false}
            keyboardShouldPersistTaps="always"
            showsVerticalScrollIndicator={false}
            style={styles.list}
          >
            {rows.map(row => {
              const key = isCurrentLocation(row) ? row.description : row.place_id;
              return (
                <AutocompleteRow
                  key={key}
                  loading={pending === key}
                  onBlur={leave}
                  onFocus={enter}
                  onPress={() => choose(row)}
                  row={row}
                />
              );
            })}
          </ScrollView>
        </View>
      )}
      {children}
    </View>
  );
};

const {lineHeight: _lineHeight, ...inputFont} = typography.xsBody;

const styles = StyleSheet.create({
  container: {flexGrow: 1, width: '100%'},
  fill: {flex: 1},
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: FIELD_HEIGHT,
    paddingLeft: spacingTokens.SPACING_SM,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colors.grey100,
    backgroundColor: colors.white,
  },
  focused: {borderColor: colors.pepperoncini700},
  spinner: {width: 20},
  input: {
    ...inputFont,
    flex: 1,
    minWidth: 0,
    height: '100%',
    marginLeft: spacingTokens.SPACING_XS,
    padding: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  overlay: {position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 2, pointerEvents: 'box-none'},
  list: {
    flexGrow: 0,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colors.grey50,
    backgroundColor: colors.white,
    boxShadow: '0 2px 6px #00000026',
  },
});
