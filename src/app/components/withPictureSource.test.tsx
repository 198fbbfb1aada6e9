import {render} from '@testing-library/react-native';

import type {Picture} from '@/store/menu/types';

import {type PictureProps, withPictureSource} from './withPictureSource';

const picture = (category: string): Picture => ({
  id: 1,
  key: category,
  category,
  url: category,
  thumbnails: {small: '', medium: `medium ${category}`, large: `large ${category}`},
});
const pictures = ['photo', 'photo_app', 'pizza_edit', 'icon'].map(picture);

const show = jest.fn((_props: PictureProps) => null);
const Shown = withPictureSource(show);
const shownUri = () => (show.mock.lastCall?.[0].source as {uri: string} | undefined)?.uri;

it.each<[PictureProps, string | undefined]>([
  [{uri: 'own', pictures}, 'own'],
  [{pictures}, 'photo'],
  [{pictures, isCompactCard: true}, 'photo_app'],
  [{pictures, isCompactCard: true, editable: true}, 'pizza_edit'],
  [{pictures, isCompactCard: true, editable: true, icon: true}, 'icon'],
  [{pictures, thumbnail: true, sizeImage: 'medium'}, 'medium photo'],
  [{pictures, thumbnail: true, sizeImage: 'small'}, 'photo'],
  [{pictures, thumbnail: true, sizeImage: 'extra_large'}, 'photo'],
  [{pictures: [picture('icon')]}, ''],
  [{pictures: [], defaultImage: {uri: 'default'}}, 'default'],
  [{pictures: []}, undefined],
])('%j shows %p', (props, uri) => {
  render(<Shown {...props} />);
  expect(shownUri()).toBe(uri);
});

it('waits for pictures, and keeps the first that it shows', () => {
  const {rerender} = render(<Shown />);
  rerender(<Shown pictures={pictures} />);
  expect(shownUri()).toBe('photo');
  rerender(<Shown icon pictures={pictures} />);
  expect(shownUri()).toBe('photo');
});
