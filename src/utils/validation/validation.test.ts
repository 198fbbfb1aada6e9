import {inCountry} from '@test/inCountry';

type Validation = typeof import('./index');

/** The rules as a build of that country has them, with its texts. */
const load = (country: string): Validation & {check: (field: string, value: unknown) => string | undefined} => {
  const validation = inCountry(country, (): Validation => {
    require('@/config/i18n');
    return require('./index');
  });
  return {
    ...validation,
    check: (field, value) => validation.validateWith(validation.fieldsValidation([field]))({[field]: value})[field],
  };
};

const chile = load('cl');

describe('the rules of the fields', () => {
  it.each([
    ['name', undefined, 'Campo requerido'],
    ['name', '', 'Campo requerido'],
    ['name', 'Al', 'Debe tener al menos 3 caracteres'],
    ['name', 'Ana', undefined],
    ['name', 'a'.repeat(61), 'Debe tener menos de 60 caracteres'],

    ['phone', '', 'Campo requerido'],
    ['phone', '+56', 'Campo requerido'],
    ['phone', '+56 12345678', 'Formato incorrecto.'],
    ['phone', '+34912345678', 'Formato incorrecto. Debe empezar con +56'],
    ['phone', '+5691234567', 'Formato incorrecto. Debe tener 11 números'],
    ['phone', '+560912345678', 'Formato incorrecto. Debe tener 11 números'],
    ['phone', '+56912345678', undefined],

    ['password', 'aB3!', 'Debe tener al menos 8 caracteres'],
    ['password', 'aB3!aB3!', undefined],
    ['password', 'aB3=aB3=', 'Debe contener mayúsculas, minúsculas, números y caracteres especiales'],
    ['password', 'aB3!'.repeat(4), 'Debe tener máximo 15 caracteres'],

    ['coupon', undefined, undefined],
    ['coupon', '', 'Código no válido. Verifica que esté correcto e intenta de nuevo..'],
    ['coupon', 'PIZZA_2-x', undefined],
    ['coupon', 'x'.repeat(51), 'El cupón no puede tener más de 50 caracteres.'],

    ['privacyPolicies', undefined, undefined],
    ['privacyPolicies', true, undefined],
    ['privacyPolicies', false, 'Debe aceptar las Políticas de Privacidad para registrarse'],

    ['idNumber', null, undefined],
    ['idNumber', undefined, undefined],
    ['idNumber', '', 'Número de Identicación no valido'],
    ['idNumber', '1.000-6', undefined],

    ['newsletterSubscription', 'anything', undefined],
  ])('%s %p: %p', (field, value, message) => expect(chile.check(field, value)).toBe(message));

  it.each([
    ['ana&co.sur@mail.example.com', true],
    ['ana.co&sur@example.com', false],
    ['"ana sur"@example.com', true],
    ['ana@[10.0.0.1]', true],
    ['ana@example', false],
    ['ana@example.c', false],
    ['ana sur@example.com', false],
    ['niço@example.com', true],
    ['ana+pizza@example.com', true],
  ])('e-mail %s: %p', (email, valid) => expect(chile.check('email', email) === undefined).toBe(valid));

  it("doesn't check an identity number that the form can't show", () => {
    expect(load('es').check('idNumber', 'nonsense')).toBeUndefined();
  });

  it("uses the messages and lengths of the build's country", () => {
    const portugal = load('pt');
    expect(portugal.check('phone', '+351')).toBe('Campo obrigatório');
    expect(portugal.check('phone', '+35191234567')).toBe('Formato incorrecto. Deve ter 12 números');
    expect(portugal.check('phone', '+351912345678')).toBeUndefined();
  });
});

it.each([
  [
    'validateRUT',
    ['1.000-6', '1000-6', '10006', '12.345.678-5', '6-K', '6-k', null, undefined],
    ['1.000-5', '01.000-6'],
  ],
  ['validateRUT', [], ['', '1.00-6', 'abc', '12.345.678-']],
  ['validateNIF', ['123456789'], ['123456780', '12345678', '1234567890', '12345678 ', '12345678a', '', undefined]],
  ['validateNIT', ['12345-5', '123455', '6-K', '6k'], ['12345-6', '', undefined, '-', 'K', '12-3-4']],
  [
    'validateRUC',
    ['12345678-A-1950', '123456789-1-2050'],
    ['12345678-a-1950', '1234567-A-1950', '12345678-A-1949', '12345678-A-2051', undefined],
  ],
] as const)('%s accepts %p and refuses %p', (name, accepted, refused) => {
  const validate = chile[name];
  expect(accepted.filter(value => !validate(value))).toEqual([]);
  expect(refused.filter(value => validate(value))).toEqual([]);
});

it.each([
  ['+56 9 8765 4321', '+56987654321'],
  [' 9 8765-4321 ', '987654321'],
  ['(+56) 987654321', '+56987654321'],
  // Pasted or filled in behind the calling code that the field starts with.
  ['+56+56 9 8765 4321', '+56987654321'],
  ['+5656 9 8765 4321', '+56987654321'],
  ['+56 9 8765 4321 2', '+569876543212'],
  ['+34 612 345 678', '+34612345678'],
  ['0056 9 8765 4321', '+56987654321'],
  ['+560056 9 8765 4321', '+56987654321'],
  ['\u202a+56 9 8765 4321\u202c', '+56987654321'],
  ['+', '+'],
  ['0', '0'],
])('a phone field makes of %p: %p', (text, phone) => expect(chile.cleanPhone(text)).toBe(phone));

describe('leaving a phone field', () => {
  it.each([
    ['', '+56'],
    [undefined, '+56'],
    ['912345678', '+56912345678'],
    ['+912345678', '+56912345678'],
    // A surplus digit is for the customer to correct.
    ['0912345678', '+560912345678'],
    // Complete except for the "+": prefixing another code would make it somebody else's number.
    ['56912345678', '+56912345678'],
    // A foreign number is left as it is, so that validation can report it.
    ['+34612345678', undefined],
    ['+5691234567890', undefined],
    ['+56912345678', undefined],
  ])('turns %p into %p', (typed, written) => {
    const setFieldValue = jest.fn();
    chile.handlePhoneFormatChange(typed, setFieldValue);
    expect(setFieldValue.mock.calls).toEqual(written === undefined ? [] : [['phone', written]]);
  });
});
