import {fireEvent, render, screen} from '@testing-library/react-native';
import {Linking} from 'react-native';

import {MarkdownText} from './MarkdownText';
import {documents} from './documents';
import {rules} from './rules';

const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

beforeEach(() => openURL.mockClear());

it.each([
  ['www.example.test/terms', 'https://www.example.test/terms'],
  ['example.test/@shop', 'https://example.test/@shop'],
  ['help@example.test', 'mailto:help@example.test'],
  ['mailto:help@example.test', 'mailto:help@example.test'],
  ['tel:+56600', 'tel:+56600'],
])('opens a link to %s as %s', (href, url) => {
  render(<MarkdownText text={`- Ask [us](${href}) & see`} rules={rules} />);
  expect(screen.getByText('Ask us & see')).toBeVisible();

  fireEvent.press(screen.getByRole('link', {name: 'us'}));

  expect(openURL.mock.calls).toEqual([[url]]);
});

it.each(Object.entries(documents))(
  'shows the terms of %s without markup, with links that open what they name',
  (_, text) => {
    render(<MarkdownText text={text} rules={rules} />);

    expect(screen.getAllByRole('heading')).toHaveLength(text.match(/^#/gm)?.length ?? 0);
    expect(screen.queryByText(/[#*[\]]/)).toBeNull();
    for (const link of screen.queryAllByRole('link')) {
      fireEvent.press(link);
      expect(link).toHaveTextContent(openURL.mock.lastCall?.[0].replace(/^(mailto:|https:\/\/)/, '') ?? '');
    }
  },
);
