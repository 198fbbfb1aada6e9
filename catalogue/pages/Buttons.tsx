import {CustomButton} from '@/app/components/CustomButton';
import {IconButton} from '@/app/components/IconButton';
import {Separator} from '@/app/components/Separator';
import {colors} from '@/app/styles';
import {FAMILIES} from '@/app/styles/colors';
import Pin from '@drawings/pin.svg';

import {Example} from '../Example';

const ignore = () => {};

const FILLS = [...FAMILIES, 'white', 'black'] as const;

const Buttons = () => (
  <>
    <Example name="IconButton large">
      <IconButton large primary title="Continuar" />
      <IconButton large secondary title="Cancelar" />
      <IconButton large primary disabled title="Continuar" />
      <IconButton large secondary disabled title="Cancelar" />
      <IconButton large primary loading title="Continuar" />
      <IconButton large secondary loading title="Cancelar" />
    </Example>
    <Example name="IconButton order of props">
      <IconButton large primary title="Large primary" />
      <IconButton primary large title="Primary large" />
    </Example>
    <Example name="IconButton small" background={colors.wildSand}>
      {FILLS.map(fill => (
        <IconButton key={fill} small {...{[fill]: true}} title={fill} />
      ))}
    </Example>
    <Example name="IconButton glyphs">
      <IconButton large primary leftIconName="cart-outline" title="Añadir" rightContent="3" />
      <IconButton
        iconName="add-circle-outline"
        accessibilityLabel="Más"
        style={{alignSelf: 'center'}}
        textStyle={{fontSize: 24, lineHeight: 24, color: colors.basil500}}
      />
      <IconButton link title="¿Olvidaste tu contraseña?" />
      <IconButton secondary borderless title="Intentar nuevamente" />
    </Example>
    <Example name="CustomButton">
      <CustomButton primaryBtn title="Confirmar" onPress={ignore} />
      <CustomButton secondaryBtn title="Ver más" onPress={ignore} />
      <CustomButton primaryBtn disabled title="Confirmar" onPress={ignore} />
      <CustomButton primaryBtn loading title="Confirmar" onPress={ignore} />
      <CustomButton secondaryBtn loading title="Ver más" onPress={ignore} />
      <CustomButton borderless title="Omitir" onPress={ignore} />
      <CustomButton secondaryBtn icon={Pin} title="Usar mi ubicación" onPress={ignore} />
      <CustomButton primaryBtn hidden title="Oculto" onPress={ignore} />
    </Example>
    <Example name="Separator">
      <Separator />
      <Separator text="Pizzas" />
      <Separator text="Un título que no cabe en una sola línea de este teléfono" />
    </Example>
  </>
);

export default Buttons;
