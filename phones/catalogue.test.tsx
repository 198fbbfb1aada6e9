import '../test/phone/mockSystem';

import {readdirSync} from 'node:fs';

import {act, render} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import '@/config/i18n';
import {reduxStore} from '@/store';

import {findFaults} from '../test/phone/faults';

// The page of illustrations finds its files through the bundler.
const pages = readdirSync('catalogue/pages').filter(page => page !== 'Drawings.tsx');

it.each(pages)('renders the components of %s on a phone', async page => {
  const Page = require(`../catalogue/pages/${page}`).default;

  const screen = render(
    <Provider store={reduxStore}>
      <Page />
    </Provider>,
  );
  await act(async () => {});

  expect(findFaults(screen.toJSON())).toEqual([]);
});
