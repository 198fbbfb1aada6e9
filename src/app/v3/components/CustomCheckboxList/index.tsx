import {useEffect, useEffectEvent} from 'react';
import {StyleSheet, View} from 'react-native';

import {assignDefaultValue} from '@/app/components/CustomCheckboxList/CustomCheckbox/sides';
import {type CheckboxItem, getSelectedItem} from '@/app/components/CustomCheckboxList/selection';
import {type SelectionProps, useSelection} from '@/app/components/CustomCheckboxList/useSelection';
import {Text} from '@/app/components/Text';
import {useFlag} from '@/app/useFlag';
import {useStableCallback} from '@/app/useStableCallback';
import {shouldShowOrderBuilder} from '@/store/settings/flags';

import {CheckboxListTagTitle, CheckboxListTitle} from './components/CheckboxListTitle';
import {CustomCheckbox, type LabelProps, type RowKey} from './components/CustomCheckbox';
import {getRow, type RowRules} from './rows';
import {strings} from './texts';

export type {CheckboxItem};

export interface Props<Item extends CheckboxItem> extends SelectionProps<Item>, RowRules {
  items: readonly Item[];
  title?: string;
  /** The title has a line beside it instead of the tag. */
  useSeparator?: boolean;
  tag?: string;
  invalid?: boolean;
  error?: string;
  limitFreeExtras?: number;
  useRadioButton?: boolean;
  checkboxTextProps?: LabelProps;
}

const keyOf = ({option, id}: CheckboxItem): RowKey => option ?? id;

/** A list of the pizza form: sizes, crusts, sauces or one category of ingredients. */
export const CustomCheckboxList = <Item extends CheckboxItem>(props: Props<Item>) => {
  const {items, multiOption, enabledTooltipSide: side, title, useSeparator = true, limitFreeExtras = 0} = props;
  const error = props.invalid ? props.error : undefined;

  const hidesLocked = useFlag(shouldShowOrderBuilder);
  const {shown, press, changeEntry, chooseDefault} = useSelection(props);

  // Only once: a choice that is cleared later stays cleared.
  const chooseFirstDefault = useEffectEvent(chooseDefault);
  useEffect(() => {
    chooseFirstDefault();
  }, []);

  const recordOf = (key: RowKey) => {
    const item = items.find(candidate => keyOf(candidate) === key);
    return item && (getSelectedItem(shown, item, side) ?? item);
  };

  const pressRow = useStableCallback((key: RowKey) => {
    const record = recordOf(key);
    if (record) assignDefaultValue(side, record, press);
  });

  const changePortion = useStableCallback((key: RowKey, quantity: number) => {
    const record = recordOf(key);
    if (record) changeEntry({...record, quantity});
  });

  const renderRow = (item: Item) => {
    const {isLocked, ...row} = getRow(item, shown, props);
    if (isLocked && hidesLocked) return null;

    return (
      <CustomCheckbox
        {...row}
        checkboxTextProps={props.checkboxTextProps}
        key={keyOf(item)}
        multiOption={multiOption}
        onPressCheckbox={pressRow}
        onPressOption={changePortion}
        rowKey={keyOf(item)}
        useRadioButton={props.useRadioButton}
      />
    );
  };

  const rows = items.map(renderRow);
  if (!title && !rows.some(Boolean)) return null;

  return (
    <View style={[styles.container, !title && styles.untitled]}>
      {!!title &&
        (useSeparator ? (
          <CheckboxListTitle error={error} text={title} />
        ) : (
          <CheckboxListTagTitle error={error} tag={props.tag} text={title} />
        ))}
      {limitFreeExtras > 0 && <Text xxsBody>{strings.LIMIT_FREE_EXTRAS(limitFreeExtras)}</Text>}
      <View aria-label={title} role={multiOption ? 'group' : 'radiogroup'}>
        {rows}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: {padding: 16},
  untitled: {marginTop: -5, paddingTop: 0},
});
