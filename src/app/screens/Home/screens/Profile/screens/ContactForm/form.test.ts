import '@/config/i18n';
import {initialValues, toMessage, validate, type Values} from './form';

const values = {...initialValues, email: 'ana@sandbox.test', phone: '+56911112222', description: 'Llegó sin queso.'};

it.each<[Partial<Values>, Partial<Values>]>([
  [{}, {}],
  [{phone: '911112222'}, {}],
  [{phone: '+56'}, {phone: 'Campo requerido'}],
  [{phone: '+34911112222'}, {phone: 'Formato incorrecto. Debe empezar con +56'}],
  [{email: ''}, {email: 'Campo requerido'}],
  [{email: 'ana@sandbox.test '}, {email: 'El email es inválido'}],
  [{description: ''}, {description: 'Campo requerido'}],
  [{description: '   '}, {description: 'Caracteres no válidos'}],
  [{description: 'a'.repeat(14)}, {description: 'Debe tener al menos 15 caracteres'}],
  [{description: 'a'.repeat(100)}, {}],
  [{description: 'a'.repeat(101)}, {description: 'Debe tener menos de 100 caracteres'}],
])('with %o says %o', (changes, errors) => {
  expect(validate({...values, ...changes})).toEqual(errors);
});

it('leaves out what the customer left empty, and tidies the rest', () => {
  expect(toMessage({...values, name: ' ', phone: '911112222', description: ' Llegó sin queso. '})).toEqual({
    email: 'ana@sandbox.test',
    phone: '+56911112222',
    contactMotive: null,
    description: 'Llegó sin queso.',
  });
});
