import type {CompanyValues} from '@/store/auth/types';
import {inCountry} from '@test/inCountry';

const formIn = (country: string) =>
  inCountry(country, () => {
    jest.requireActual('@/config/i18n');
    return {
      ...jest.requireActual<typeof import('./fields')>('./fields'),
      ...jest.requireActual<typeof import('./validation')>('./validation'),
    };
  });

const contact = {name: 'Taller', tradeName: 'Taller Prueba', email: 'taller@sandbox.test'};
const filledIn: Record<string, CompanyValues> = {
  cr: {...contact, identificationType: {title: 'NITE'}, identificationNumber: '3101000001', phone: '+50688887777'},
  gt: {...contact, identificationNumber: '7600001K', phone: '+50255554444', textAddress: 'Calle 1', postcode: '01001'},
  pa: {
    ...contact,
    identificationNumber: '155600001-2-2020',
    phone: '+50766665555',
    textAddress: 'Vía 1',
    postcode: '8',
  },
  pt: {
    ...contact,
    identificationType: 'NIF',
    identificationNumber: '500000000',
    phone: '+351912345678',
    faxNumber: '+351212345678',
    textAddress: 'Rua 1',
    city: 'Lisboa',
    postcode: '1100-148',
  },
};

it.each([
  ['cr', 'identificationType'],
  ['gt', 'textAddress postcode'],
  ['pa', 'textAddress postcode'],
  ['pt', 'identificationType faxNumber textAddress city postcode'],
  ['cl', 'identificationType faxNumber'],
  ['es', 'identificationType faxNumber'],
])('in %s requires the name, number and contact details, and %s', (country, more) => {
  const {validateCompany, initialValues} = formIn(country);
  const names = `name identificationNumber phone tradeName email ${more}`.split(' ');
  const message = country === 'pt' ? 'Campo obrigatório' : 'Campo requerido';

  expect(validateCompany(initialValues)).toEqual(Object.fromEntries(names.map(name => [name, message])));
});

it.each<[string, CompanyValues, string]>([
  ['cr', {tradeName: 'Taller #1'}, 'Caracteres no válidos'],
  ['cr', {identificationNumber: '31'}, 'Debe tener al menos 3 caracteres'],
  ['cr', {identificationType: null}, 'Campo requerido'],
  ['gt', {identificationNumber: '7600001-1'}, 'Número de Identicación no valido'],
  ['gt', {postcode: null}, 'Campo requerido'],
  ['pa', {identificationNumber: '155600001-2-1949'}, 'Número de Identicación no valido'],
  ['pt', {identificationNumber: '500000001'}, 'O NIF inválido'],
  ['pt', {postcode: '1100-1480'}, 'O código postal inválido deve seguir o seguinte padrão XXXX-XXX'],
])('in %s accepts a whole company, but not with %j', (country, change, message) => {
  const {validateCompany, initialValues} = formIn(country);
  const company = {...initialValues, ...filledIn[country]};

  expect(validateCompany(company)).toEqual({});
  expect(validateCompany({...company, ...change})).toEqual({[Object.keys(change)[0]!]: message});
});

it('formats what was typed, and leaves saved values alone', () => {
  const {formatChanges} = formIn('gt');
  const postcodes = ['1100 148', '110014809', '01-001'].map(postcode => formatChanges({postcode}, {}).postcode);
  const saved = {identificationNumber: '7600002-8', postcode: 'Z10', phone: '+50255554444'};

  expect(postcodes).toEqual(['1100-148', '1100-1480', '01001']);
  expect(formatChanges({...saved, identificationNumber: '7600 001-k', phone: '22223333'}, saved)).toEqual({
    identificationNumber: '7600001-K',
    postcode: 'Z10',
    phone: '+50222223333',
  });
});

it('offers letters for the numbers that can hold one', () => {
  const {getIdFieldKeyboardType} = formIn('gt');
  expect(['NIT', 'RUC', 'NIF'].map(getIdFieldKeyboardType)).toEqual(['default', 'default', 'phone-pad']);
});
