import {render, screen} from '@testing-library/react-native';
import {StyleSheet} from 'react-native';

import HtmlText from '.';

it.each([
  ['<p>Ni&ntilde;os &amp; m&aacute;s&nbsp;</p>\n<p>Uno<br>\ndos <b>y</b>\ntres</p>', 'Niños & más\nUno\ndos y tres'],
  ['Antes<ul>\n<li>Uno</li>\n<li><p>Dos</p></li>\n</ul><script>alert(1)</script>', 'Antes\nUno\nDos'],
  ['<div><h2>Uno</h2><p>&nbsp;</p><p>Dos</p></div>', 'Uno\n\nDos'],
])('leaves the words of %j', (html, text) => {
  render(<HtmlText html={html} isPlain />);
  expect(screen.getByText(/./).props.children).toBe(text);
});

it('keeps a table, whose cells are no wider than its columns, whatever they claim', () => {
  const rows = '<tr><td colspan="100000000">Contiene</td></tr><tr><td>Gluten</td><td rowspan="1e9">Soja</td></tr>';
  render(<HtmlText html={`<p>Alérgenos</p><table>${rows}</table>`} isPlain />);

  const cells = screen.root.findAll(({type, props}) => String(type) === 'View' && props.role === 'cell');
  const widths = cells.map(({props}) => StyleSheet.flatten(props.style).width);
  expect(widths).toEqual([184, 92, 92]);
});

it("keeps a table's caption, and each value under its heading where a row lacks a cell", () => {
  const rows =
    '<tr><th>Pizza</th><th>Soja</th><th>Gluten</th></tr><tr><td>Diabla</td><td>No</td><td rowspan="2">Sí</td></tr>';
  render(
    <HtmlText html={`<table><caption>Puede haber trazas</caption>${rows}<tr><td>Clásica</td></tr></table>`} isPlain />,
  );

  expect(screen.getByText('Puede haber trazas')).toBeTruthy();
  const cells = screen.root.findAll(({type, props}) => String(type) === 'View' && props.role === 'cell');
  const texts = cells.map(cell => cell.findAll(({type}) => String(type) === 'Text').map(({props}) => props.children));
  expect(texts.slice(6).map(text => text.flat().join(''))).toEqual(['Clásica', '', 'Sí']);
});
