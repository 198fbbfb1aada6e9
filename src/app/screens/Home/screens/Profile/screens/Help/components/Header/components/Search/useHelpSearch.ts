import {useEffect, useRef, useState} from 'react';
import {Keyboard} from 'react-native';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import help from '@/store/help/actions';
import type {HelpResult} from '@/store/help/types';

const SEARCH_DELAY_MS = 500;

/** Searches once the text has stayed the same for half a second. */
export const useHelpSearch = () => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();
  const [text, setText] = useState('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    const forget = () => {
      clearTimeout(timer.current);
      setText('');
    };
    // Both help screens show the same results, so a text left behind would stand above those of another search.
    const stopListening = navigation.addListener('blur', forget);
    return () => {
      stopListening();
      clearTimeout(timer.current);
    };
  }, [navigation]);

  const onChangeText = (query: string) => {
    clearTimeout(timer.current);
    dispatch(help.clearResults());
    setText(query);
    if (query) timer.current = setTimeout(() => void dispatch(help.search(query)), SEARCH_DELAY_MS);
  };

  const onSelect = (result: HelpResult) => {
    // On the articles screen it would cover the article that opens.
    Keyboard.dismiss();
    onChangeText('');
    dispatch(help.selectResult(result));
  };

  return {text, onChangeText, onSelect};
};
