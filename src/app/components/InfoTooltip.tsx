import {useRef, useState} from 'react';
import {View} from 'react-native';

import {scale} from '@/app/styles';

import {Icon} from './Icon';
import {Text} from './Text';
import {Tooltip} from './Tooltip';
import {Touchable} from './Touchable';
import {accessibleNames} from './accessibleNames';

const WIDTH = scale(200);

interface Props {
  info: string;
  iconColor?: string;
}

/** An information icon that opens a bubble. A press anywhere closes it. */
export const InfoTooltip = ({info, iconColor}: Props) => {
  const anchor = useRef<View>(null);
  const [isVisible, setVisible] = useState(false);

  return (
    <View collapsable={false} ref={anchor}>
      <Touchable accessibilityLabel={accessibleNames.moreInfo} onPress={() => setVisible(true)}>
        <Icon color={iconColor} name="information-circle-outline" size={20} />
      </Touchable>
      {isVisible && (
        <Tooltip
          accessibilityLabel={accessibleNames.moreInfo}
          anchor={anchor}
          dark
          onClose={() => setVisible(false)}
          visible
          width={WIDTH}
        >
          <Text xxsBody white center>
            {info}
          </Text>
        </Tooltip>
      )}
    </View>
  );
};
