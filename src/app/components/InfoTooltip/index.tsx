import {useRef, useState} from 'react';
import {View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Tooltip} from '@/app/components/Tooltip';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {scale} from '@/app/styles';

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
