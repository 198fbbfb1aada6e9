import {OptionsDropdown} from '@/app/components/OptionsDropdown';
import {useSelector} from '@/app/useSelector';

import {strings} from '../../screens/Home/screens/Cart/components/AddTip/texts';

import {formatTip, formatTipOptions} from './tips';
import {useTip} from './useTip';

/** The presets in a list. An amount that the customer typed earlier shows in the field and stays until one is picked. */
export const TipDropdown = ({disabled}: {disabled?: boolean}) => {
  const {choices, selectedId, selectPreset} = useTip();
  const tip = useSelector(({cart}) => cart.tip);

  return (
    <OptionsDropdown
      disabled={disabled}
      items={formatTipOptions(choices)}
      onOptionPress={selectPreset}
      placeholder={strings.ADD_EXTRA_TIP()}
      selectedId={selectedId}
      unlisted={tip > 0 ? formatTip(tip) : undefined}
    />
  );
};
