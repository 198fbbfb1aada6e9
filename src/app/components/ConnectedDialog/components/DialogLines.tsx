import {type ComponentProps, Fragment} from 'react';
import {ScrollView, StyleSheet} from 'react-native';

import {OrderItemRow} from '@/app/components/OrderItemRow';
import {Separator} from '@/app/components/Separator';

interface Props {
  lines: readonly ComponentProps<typeof OrderItemRow>['item'][];
  maxHeight: number;
}

/** Cart lines in a dialog. They scroll on their own, so that the card's other content stays in view. */
export const DialogLines = ({lines, maxHeight}: Props) => (
  <ScrollView tabIndex={0} alwaysBounceVertical={false} nestedScrollEnabled style={[styles.list, {maxHeight}]}>
    {lines.map((line, index) => (
      <Fragment key={index}>
        {index > 0 && <Separator style={styles.separator} />}
        <OrderItemRow item={line} />
      </Fragment>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: {alignSelf: 'stretch', flexGrow: 0, flexShrink: 1},
  separator: {width: '80%', alignSelf: 'center'},
});
