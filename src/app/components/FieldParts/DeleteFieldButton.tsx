import {ActivityIndicator} from 'react-native';

import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors} from '@/app/styles';
import IconDelete from '@drawings/ic_delete.svg';

import {styles} from './styles';

interface Props {
  onDelete?: () => void;
  /** Shows a spinner in the icon's place, which can't be pressed. */
  loading?: boolean;
}

export const DeleteFieldButton = ({onDelete, loading}: Props) => (
  <Touchable
    accessibilityLabel={accessibleNames.delete}
    aria-busy={loading}
    disabled={loading}
    onPress={onDelete}
    style={styles.iconButton}
  >
    {loading ? (
      <ActivityIndicator aria-hidden color={colors.boulder} size="small" />
    ) : (
      <IconDelete color={colors.grey300} size={20} />
    )}
  </Touchable>
);
