import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {SwipeToDeleteList} from '@/app/components/SwipeToDeleteList';
import {Text} from '@/app/components/Text';
import {TextLink} from '@/app/components/TextLink';
import {accessibleNames} from '@/app/components/accessibleNames';
import {strings} from '@/app/screens/Home/screens/Profile/texts';
import {colors, spacingTokens} from '@/app/styles';
import type {Attachment} from '@/store/help/types';

export interface AttachmentListProps {
  attachments: readonly Attachment[];
  isUploading: boolean;
  disabled: boolean;
  onAddImage: () => void;
  onRemoveImage: (attachment: Attachment) => Promise<unknown>;
}

const Gap = () => <View style={styles.gap} />;

const AttachmentItem = ({item: {name}}: {item: Attachment}) => (
  <View style={styles.item}>
    <Text textProps={{numberOfLines: 1}} xsBody>
      {name}
    </Text>
  </View>
);

/** The photos of a message. */
export const AttachmentList = (props: AttachmentListProps) => {
  const {attachments, isUploading, disabled, onAddImage, onRemoveImage} = props;
  return (
    <View style={styles.block}>
      <TextLink disabled={disabled} onPress={onAddImage} title={strings.ADD_IMAGE()} />
      <SwipeToDeleteList
        ItemSeparatorComponent={Gap}
        containerStyle={styles.row}
        data={attachments}
        disabled={disabled}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({token}) => token}
        onDeleteItem={onRemoveImage}
        renderItem={AttachmentItem}
        scrollEnabled={false}
      />
      {isUploading && <ActivityIndicator aria-label={accessibleNames.loading} color={colors.oceanGreen} size="small" />}
    </View>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  block: {gap: SPACING_XS, marginTop: SPACING_XS, marginBottom: SPACING_MD},
  row: {borderWidth: 1, borderRadius: 5, borderColor: colors.grey50},
  gap: {height: 5},
  item: {justifyContent: 'center', minHeight: 44, paddingHorizontal: SPACING_SM},
});
