import {control, openApp} from '../test/phone/app';

it('shows the home part and a section of the menu, and refreshes it on a pull', async () => {
  const {press, see, seeText, findNative, screen, fireEvent} = await openApp();
  await see('button', 'Comenzar pedido');
  fireEvent.scroll(screen.getByTestId('banners'), {nativeEvent: {contentOffset: {x: 10_000, y: 0}}});
  await findNative('VideoView');

  await press('Postres', 'tab');
  await seeText('Brownie');
  await control().change('products', 230, {name: 'Brownie nuevo'});
  screen.UNSAFE_root.find(({props}) => props.onRefresh && props.tintColor).props.onRefresh();

  await seeText('Brownie nuevo');
});
