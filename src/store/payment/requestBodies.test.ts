import Constants from 'expo-constants';
import {getIpAddressAsync} from 'expo-network';
import {Settings} from 'react-native';

import {USER_AGENT} from '@/config/device';

import {c2pRequestBody, ingenico3DSv2} from './requestBodies';

jest.mock('expo-network', () => ({getIpAddressAsync: jest.fn()}));
jest.mock('expo-constants', () => ({getWebViewUserAgentAsync: jest.fn()}));
jest.mock('react-native/Libraries/Settings/Settings', () => ({default: {get: jest.fn()}}));

it("describes the phone to the gateway, without the locale's options", async () => {
  jest.mocked(getIpAddressAsync).mockResolvedValue('10.0.0.7');
  jest.mocked(Constants.getWebViewUserAgentAsync).mockResolvedValue('Mozilla/5.0');
  jest.mocked(Settings.get).mockReturnValue('pt_PT@currency=EUR');

  expect((await c2pRequestBody()).device).toMatchObject({
    ipAddress: '10.0.0.7',
    userAgent: 'Mozilla/5.0',
    locale: 'pt_PT',
  });
});

it('still starts a payment when the phone reports nothing', async () => {
  jest.mocked(getIpAddressAsync).mockRejectedValue(new Error('unavailable'));
  jest.mocked(Constants.getWebViewUserAgentAsync).mockRejectedValue(new Error('unavailable'));
  jest.mocked(Settings.get).mockReturnValue(undefined);

  expect((await c2pRequestBody()).device).toMatchObject({ipAddress: '0.0.0.0', userAgent: USER_AGENT, locale: 'cl'});
});

it("doesn't pass off Android's HTTP client as the browser", async () => {
  jest.mocked(Constants.getWebViewUserAgentAsync).mockResolvedValue('Dalvik/2.1.0 (Linux; U; Android 14)');

  expect((await ingenico3DSv2()).browserUserAgent).toBe(USER_AGENT);
});
