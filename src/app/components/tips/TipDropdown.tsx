import {OptionsDropdown} from '@/app/components/OptionsDropdown';

import {strings} from '../../screens/Home/screens/Cart/components/AddTip/texts';

import {formatTipOptions} from './tips';
import {useTip} from './useTip';

/** The presets in a list. With an amount that the customer typed earlier, none is chosen and that amount stays. */
export const TipDropdown = ({disabled}: {disabled?: boolean}) => {
  const {choices, selectedId, selectPreset} = useTip();

  return (
    <OptionsDropdown
      disabled={disabled}
      items={formatTipOptions(choices)}
      onOptionPress={selectPreset}
      placeholder={strings.ADD_EXTRA_TIP()}
      selectedId={selectedId}
    />
  );
};
