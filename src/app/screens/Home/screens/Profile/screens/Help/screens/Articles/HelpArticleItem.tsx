import {useEffect, useRef, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';
import {spacingTokens} from '@/app/styles';
import {isIos} from '@/config/device';
import type {HelpArticle} from '@/store/help/types';
import AngleDown from '@drawings/ic_angle_down_grey.svg';
import AngleUp from '@drawings/ic_angle_up_grey.svg';
import Note from '@drawings/ic_note.svg';

import HtmlText from './HtmlText';

/** A title further down than this moves up when its article opens. Both are parts of the window's height. */
const LOW = 0.7;
const TARGET = 0.25;
/** Android can't scroll to content that is still growing. */
const SCROLL_DELAY_MS = isIos ? 0 : 300;

interface Props {
  article: HelpArticle;
  /** Shows its text without markup. */
  isPlain: boolean;
  onPress: () => void;
  /** Scrolls the page down by this many points. */
  onScrollBy: (distance: number) => void;
}

export const HelpArticleItem = ({article, isPlain, onPress, onScrollBy}: Props) => {
  const {title, bodyRaw, collapsed} = article;
  const {height} = useWindowDimensions();
  const header = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Most articles are never opened, and some are long.
  const [hasBody, setHasBody] = useState(!collapsed);
  if (!hasBody && !collapsed) setHasBody(true);

  const stop = () => {
    clearTimeout(timer.current);
    timer.current = undefined;
  };

  // A closing article moves nothing.
  useEffect(() => stop, [collapsed]);

  const scrollIfLow = () => {
    timer.current = undefined;
    header.current?.measureInWindow((_x, y) => {
      if (y / height >= LOW) onScrollBy(y - height * TARGET);
    });
  };

  const handleLayout = () => {
    if (!collapsed) timer.current ??= setTimeout(scrollIfLow, SCROLL_DELAY_MS);
  };

  const Angle = collapsed ? AngleDown : AngleUp;
  return (
    <View>
      <View collapsable={false} ref={header}>
        <Touchable aria-expanded={!collapsed} onPress={onPress} style={styles.header}>
          <Note size={16} />
          <CustomText bold left style={styles.title}>
            {title}
          </CustomText>
          <Angle size={16} />
        </Touchable>
      </View>
      <View onLayout={handleLayout}>
        {hasBody && (
          <Collapsible collapsed={collapsed}>
            <View style={styles.body}>
              <HtmlText html={bodyRaw} isPlain={isPlain} />
            </View>
          </Collapsible>
        )}
      </View>
    </View>
  );
};

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'center', gap: SPACING_SM, minHeight: 48, paddingVertical: SPACING_SM},
  title: {flex: 1},
  body: {padding: SPACING_MD, paddingTop: SPACING_SM},
});
