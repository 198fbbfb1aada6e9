import {type MeasureLayoutOnSuccessCallback, TextInput, type View} from 'react-native';

/** Measures the focused input relative to the container. Does nothing unless the input is inside it. */
export const measureFocusedInput = (container: View, onMeasured: MeasureLayoutOnSuccessCallback) => {
  TextInput.State.currentlyFocusedInput()?.measureLayout(container, onMeasured);
};
