import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import '@/config/i18n';
import {reduxStore} from '@/store';

import {AccountConfigurationForm} from './AccountConfigurationForm';

it("saves a member's consents whatever the fields hold that only the help desk can change", async () => {
  const onSave = jest.fn();
  const initialValues = {name: 'Li', email: 'li@sandbox.test', birthdate: '05/11/1987', idNumber: 'P01234567'};
  const ignored = () => {};
  render(
    <Provider store={reduxStore}>
      <AccountConfigurationForm
        initialValues={{...initialValues, newsletterSubscription: true}}
        isSendingCode={false}
        loading={false}
        onChangeDeleteAccount={ignored}
        onChangePassword={ignored}
        onChangePhone={ignored}
        onSave={onSave}
        onSendContactRequest={ignored}
        phone="+56911112222"
        shouldShowChangePassword
        shouldShowChangePhone
        shouldShowDeleteAccount
      />
    </Provider>,
  );
  fireEvent.press(screen.getByRole('switch', {name: /^Acepto recibir/}));
  fireEvent.press(screen.getByRole('button', {name: 'Guardar'}));

  await waitFor(() => expect(onSave).toHaveBeenCalled());
  expect(onSave.mock.calls[0][0]).toEqual({...initialValues, newsletterSubscription: false});
});
