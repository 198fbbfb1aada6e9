import {useState} from 'react';
import {StyleSheet} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {Icon} from '@/app/components/Icon';
import {ResultsList} from '@/app/components/ResultsList';
import {TextField} from '@/app/components/TextField';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

import {formatTipOptions, type PresetTip} from './helpers';
import {strings} from './texts';
import {useTip} from './useTip';

interface Props {
  disabled?: boolean;
}

const caretDownIconProps = {name: 'caret-down-outline', color: colors.grey300, size: 18} as const;

/** The presets in a list. With an amount that the customer typed earlier, none is chosen and that amount stays. */
export const TipDropdown = ({disabled}: Props) => {
  const {choices, selectedId, selectPreset} = useTip();
  const [isOpen, setOpen] = useState(false);
  const entries = formatTipOptions(choices);

  const handleSelect = (preset: PresetTip) => {
    selectPreset(preset);
    setOpen(false);
  };

  return (
    <>
      <Touchable aria-expanded={isOpen} disabled={disabled} onPress={() => setOpen(true)}>
        <TextField
          itsButton
          placeholder={strings.ADD_EXTRA_TIP()}
          rightIcon={<Icon {...caretDownIconProps} />}
          value={entries.find(({id}) => id === selectedId)}
        />
      </Touchable>
      <BaseModal
        accessibilityLabel={strings.ADD_EXTRA_TIP()}
        animationType="fade"
        closeOnOverlayPress
        onRequestClose={() => setOpen(false)}
        visible={isOpen}
      >
        <ResultsList customStyle={styles.list} items={entries} onPress={handleSelect} selectedId={selectedId} />
      </BaseModal>
    </>
  );
};

const styles = StyleSheet.create({
  list: {position: 'relative', flexGrow: 0, width: '90%'},
});
