import {validate} from './values';

it.each([
  ['', 'Este campo es requerido'],
  ['ines@gmail', 'Ingresa un email válido'],
  ['ines@mail.example.com', undefined],
])('sells a gift card only to an address that it can reach: %s', (email, error) => {
  expect(validate({email}).email).toBe(error);
});
