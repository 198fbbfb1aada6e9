import {useEffect, useState} from 'react';

import {getPredictions, placesConfig, type Prediction} from '@/platform/places';

const NONE: Prediction[] = [];

/** The places that match the text once typing pauses. The previous ones stay until then, so the list doesn't flicker. */
export const usePredictions = (text: string, isEnabled: boolean) => {
  const [predictions, setPredictions] = useState(NONE);
  const [attempt, setAttempt] = useState(0);
  const isSearching = isEnabled && text.length >= placesConfig.minLength;
  if (!isSearching && predictions !== NONE) setPredictions(NONE);

  useEffect(() => {
    if (!isSearching) return undefined;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      const found = await getPredictions(text);
      if (isCurrent) setPredictions(found);
    }, placesConfig.debounce);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [text, isSearching, attempt]);

  return {predictions, searchAgain: () => setAttempt(attempt + 1)};
};
