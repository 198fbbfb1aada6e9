import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {Icon} from '@/app/components/Icon';
import {ScreenTitle} from '@/app/components/ScreenTitle';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';
import {IS_NEW_IPHONE, isIos} from '@/config/device';
import {t} from '@/config/texts';
import type {Params} from '@/store/nav/model';
import type {RouteName} from '@/store/nav/routes';

import type {ScreenOptions} from './options';

const HEADER_HEIGHT = 56;
const NEW_IPHONE_OFFSET = 15;
/** The characters that fit between the buttons of a 320-point screen at the title's full size. */
const MAX_SHORT_TITLE = 17;

interface Props {
  name: RouteName;
  params: Params;
  options: ScreenOptions;
  canGoBack: boolean;
  onBack: () => void;
}

const Title = ({text}: {text: string}) => {
  const isLong = text.length > MAX_SHORT_TITLE;
  return (
    <ScreenTitle
      basil500
      style={[styles.title, isLong && styles.longTitle]}
      textProps={{numberOfLines: isLong ? 2 : 1}}
    >
      {text}
    </ScreenTitle>
  );
};

/** The bar above a screen: the back button, the title, and an optional button on the right. */
export const ScreenHeader = ({name, params, options, canGoBack, onBack}: Props) => {
  const insets = useSafeAreaInsets();
  const {header = 'standard', offset, title, right: Right, hasRight} = options;
  const isFloating = header === 'transparent';
  const back = options.onBack?.(params) ?? onBack;
  const showsBack = !isFloating && (canGoBack || back !== onBack);

  return (
    <View
      pointerEvents="box-none"
      style={[
        styles.header,
        {paddingTop: insets.top},
        offset && IS_NEW_IPHONE && styles.offset,
        header === 'standard' && styles.line,
        isFloating && styles.floating,
      ]}
    >
      <View style={styles.side}>
        {showsBack && (
          <Touchable accessibilityLabel={t('app:back')} onPress={() => back()} style={styles.back}>
            <Icon color={colors.basil500} name={isIos ? 'chevron-back' : 'arrow-back'} size={24} />
          </Touchable>
        )}
      </View>
      {header === 'standard' && <Title text={title ? title(params) : t(`app:${name}`)} />}
      <View style={[styles.side, styles.right]}>{Right && (hasRight?.(params) ?? true) && <Right />}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: HEADER_HEIGHT,
    backgroundColor: colors.white,
    zIndex: 1,
  },
  line: {borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.grey50},
  offset: {marginTop: NEW_IPHONE_OFFSET},
  floating: {position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.transparent},
  side: {width: 56, minHeight: HEADER_HEIGHT, justifyContent: 'center'},
  right: {alignItems: 'flex-end', paddingRight: 8},
  back: {width: 48, height: 48, alignItems: 'center', justifyContent: 'center', marginLeft: 4},
  title: {flex: 1},
  longTitle: {fontSize: 19, lineHeight: 23},
});
