/*
 * Shows the chosen identification type in a field that acts as a button, and opens a modal list to
 * change it. Just the list's visibility is kept here; the choice belongs to the parent, which
 * receives it through `onSelect` and passes it back as `type`.
 */
import {useState} from 'react';
import {Keyboard, StyleSheet} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {Icon} from '@/app/components/Icon';
import {ResultsList} from '@/app/components/ResultsList';
import {TextField} from '@/app/components/TextField';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

import {getIdentificationTypeOptions, getRules, type IdentificationType} from './identification';
import {strings} from './texts';

interface Props {
  /**
   * Undefined until a type is chosen. The field then has no value and shows its placeholder, and
   * `getRules` is not called.
   */
  type?: IdentificationType;
  error?: string;
  onSelect: (type: IdentificationType) => void;
}

export const TypeSelector = ({type, error, onSelect}: Props) => {
  const [isListVisible, setListVisible] = useState(false);

  // The keyboard may still be open from another field, so it is dismissed before the list appears.
  const open = () => {
    Keyboard.dismiss();
    setListVisible(true);
  };

  return (
    <>
      <Touchable aria-expanded={isListVisible} onPress={open}>
        <TextField
          error={error}
          invalid={Boolean(error)}
          itsButton
          placeholder={strings.ID_TYPE_PLACEHOLDER()}
          rightIcon={<Icon color={colors.grey300} name="caret-down" size={16} />}
          value={type && getRules(type).title()}
        />
      </Touchable>
      <BaseModal
        accessibilityLabel={strings.ID_TYPE_PLACEHOLDER()}
        closeOnOverlayPress
        onRequestClose={() => setListVisible(false)}
        visible={isListVisible}
      >
        <ResultsList
          customStyle={styles.list}
          items={getIdentificationTypeOptions()}
          onPress={({id}) => {
            // Hides the list before telling the parent. Dismissing the modal instead skips
            // `onSelect`, so the earlier choice stands.
            setListVisible(false);
            onSelect(id);
          }}
          selectedId={type}
        />
      </BaseModal>
    </>
  );
};

const styles = StyleSheet.create({list: {position: 'relative', flexGrow: 0, width: '90%'}});
