import type {MeasureLayoutOnSuccessCallback, View} from 'react-native';

/** Measures the focused input relative to the container. Does nothing unless the input is inside it. */
export const measureFocusedInput = (container: View, onMeasured: MeasureLayoutOnSuccessCallback) => {
  const input = (container as unknown as HTMLElement).querySelector('input:focus, textarea:focus');
  (input as unknown as View | null)?.measureLayout(container, onMeasured);
};
