import {ActivityIndicator, Pressable} from 'react-native';

import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, OPACITIES} from '@/app/styles';
import IconDelete from '@drawings/ic_delete.svg';

import {styles} from './styles';

interface Props {
  onDelete?: () => void;
  /** Shows a spinner in the icon's place, which can't be pressed. */
  loading?: boolean;
}

export const DeleteFieldButton = ({onDelete, loading}: Props) => (
  <Pressable
    accessibilityLabel={accessibleNames.delete}
    accessibilityRole="button"
    aria-busy={loading}
    disabled={loading}
    onPress={onDelete}
    style={({pressed}) => [styles.iconButton, pressed && {opacity: OPACITIES.DEFAULT}]}
  >
    {loading ? (
      <ActivityIndicator color={colors.boulder} size="small" />
    ) : (
      <IconDelete color={colors.grey300} size={20} />
    )}
  </Pressable>
);
