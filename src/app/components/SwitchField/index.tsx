import {useFormikContext} from 'formik';
import {type ComponentProps, isValidElement, type ReactNode, useState} from 'react';
import {type StyleProp, StyleSheet, Switch, View, type ViewStyle} from 'react-native';

import {FieldMessage} from '@/app/components/FieldParts';
import {withFormikField} from '@/app/components/withFormikField';
import {colors} from '@/app/styles';

import {SwitchArea} from './SwitchArea';

interface Props {
  onChange: (value: boolean) => void;
  /** Where the switch starts; afterwards only the customer moves it. */
  value?: boolean;
  /** What is agreed to, beside the switch. */
  children?: ReactNode;
  /** Shown while the field is `invalid`. */
  error?: string;
  invalid?: boolean;
  disabled?: boolean;
  /** The switch's accessible name, for labels whose text comes from nested components. */
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Extracts a label's text, to use as the switch's accessible name. */
const textOf = (node: ReactNode): string => {
  if (typeof node === 'string' || typeof node === 'number') return String(node);
  if (Array.isArray(node)) return node.map(textOf).join(' ').replace(/\s+/g, ' ');
  return isValidElement<{children?: ReactNode; title?: string}>(node)
    ? (node.props.title ?? textOf(node.props.children))
    : '';
};

// In a browser the thumb has a colour of its own while the switch is on.
const thumbColors = {thumbColor: colors.white, activeThumbColor: colors.white};

export const SwitchField = ({
  onChange,
  value = false,
  children,
  error,
  invalid = false,
  disabled = false,
  accessibilityLabel = textOf(children),
  containerStyle,
}: Props) => {
  const [isOn, setOn] = useState(value);

  const handleChange = (next: boolean) => {
    setOn(next);
    onChange(next);
  };

  return (
    <View style={[styles.container, containerStyle]}>
      <View style={styles.row}>
        <SwitchArea disabled={disabled} onPress={() => handleChange(!isOn)}>
          <Switch
            {...thumbColors}
            accessibilityLabel={accessibilityLabel}
            disabled={disabled}
            onValueChange={handleChange}
            trackColor={trackColor}
            value={isOn}
          />
        </SwitchArea>
        <View style={styles.label}>{children}</View>
      </View>
      <FieldMessage style={styles.error}>{invalid ? error : undefined}</FieldMessage>
    </View>
  );
};

const trackColor = {true: colors.basil500, false: colors.grey100};

const styles = StyleSheet.create({
  container: {marginTop: 4, marginBottom: 6},
  row: {flexDirection: 'row', alignItems: 'center'},
  label: {flex: 1},
  error: {marginTop: 10, textAlign: 'left'},
});

const BoundSwitch = withFormikField(SwitchField);

/**
 * The switch bound to a form's value. It remounts when the form is reset with other values, so it shows what will be
 * sent.
 */
export const SwitchFormField = (props: ComponentProps<typeof BoundSwitch>) => {
  const {initialValues} = useFormikContext();
  const [start, setStart] = useState({initialValues, count: 0});
  if (start.initialValues !== initialValues) setStart({initialValues, count: start.count + 1});

  return <BoundSwitch key={start.count} {...props} />;
};
