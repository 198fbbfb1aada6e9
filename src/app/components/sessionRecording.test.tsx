import {render, screen} from '@testing-library/react-native';

import '@/config/i18n';

import AddCreditCardInfo from './ConnectedDialog/components/AddCreditCardInfo';
import CvcPromptDialog from './ConnectedDialog/components/CvcPromptDialog';
import {PaymentWebView} from './PaymentWebView';

let mockIsRecording = true;

jest.mock('@/platform/monitoring', () => ({
  ...jest.requireActual('@/platform/monitoring'),
  hideFromRecording: () => {
    mockIsRecording = false;
    return () => void (mockIsRecording = true);
  },
}));

const dialog = {
  visible: true,
  dialogContent: {onAcceptDialog: jest.fn(), handleAccept: jest.fn(), secondAction: true},
  onCloseDialog: jest.fn(),
  scrollRef: {current: null},
  onScroll: jest.fn(),
  onScrollTo: jest.fn(),
};

it.each([
  ['the card form', () => <AddCreditCardInfo {...dialog} />],
  ['the prompt for a security code', () => <CvcPromptDialog {...dialog} />],
  ["a gateway's page", () => <PaymentWebView source={{uri: 'https://gateway.test'}} title="Página de pago" />],
])("doesn't record the session while %s shows", (_name, Shown) => {
  render(<Shown />);
  expect(mockIsRecording).toBe(false);

  screen.unmount();
  expect(mockIsRecording).toBe(true);
});
