export {CharacterCounter} from './CharacterCounter';
export {DeleteFieldButton} from './DeleteFieldButton';
export {FieldInput, type FieldInputProps} from './FieldInput';
export {FieldMessage} from './FieldMessage';
export {PasswordToggle, type ShowPasswordToggleProps} from './PasswordToggle';
export {fieldIcons} from './fieldIcons';
