import {render, screen} from '@testing-library/react-native';
import type {VideoPlayer} from 'expo-video';
import {Activity, StrictMode} from 'react';

import {Video} from './Video';

type Player = VideoPlayer & {source: {uri: string}};

const getPlayers = () =>
  screen.UNSAFE_queryAllByType('VideoView' as never).map(({props}) => (props as {player: Player}).player);

const BannerVideo = ({url = 'first.mp4', paused = false, isHidden = false}) => (
  <StrictMode>
    <Activity mode={isHidden ? 'hidden' : 'visible'}>
      <Video paused={paused} url={url} />
    </Activity>
  </StrictMode>
);

it('plays or pauses the video of the moment, and releases each earlier one', () => {
  const {rerender, unmount} = render(<BannerVideo />);
  const seen = getPlayers();
  const steps = [
    {paused: true},
    {url: 'second.mp4', paused: false},
    {url: 'third.mp4', paused: true},
    {url: 'third.mp4', paused: true, isHidden: true},
    {url: 'third.mp4', paused: false},
  ];
  for (const props of steps) {
    rerender(<BannerVideo {...props} />);
    if (props.isHidden) continue;
    const [player, ...others] = getPlayers();
    expect(others).toEqual([]);
    expect(player).toMatchObject({source: {uri: props.url ?? 'first.mp4'}, playing: !props.paused});
    if (!seen.includes(player!)) seen.push(player!);
  }
  unmount();

  expect(seen).toHaveLength(4);
  for (const player of seen) expect(() => player.play()).toThrow('released');
});

it('lets the phone lock while a video plays', () => {
  render(<BannerVideo />);
  expect(getPlayers()).toMatchObject([{playing: true, keepScreenOnWhilePlaying: false}]);
});
