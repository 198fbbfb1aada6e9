import {useState} from 'react';

import {UnavailableProduct} from '@/app/components/FailedOffer';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useSelector} from '@/app/useSelector';
import {findEntryOfLine} from '@/store/menu/lookups';
import type {RootState} from '@/store/types';

import {strings as menu} from '../../texts';
import {strings} from '../CustomPizza/texts';
import {isFreeProductSelector} from '../ProductMenuItem/selectors';

import {ProductDetailView} from './ProductDetailView';
import {type Choice, getDefaultVariant, getStepItem, type StepItem} from './selection';

interface Props {
  /** Within an offer it is given only when it requires a sauce or is the step's current choice. */
  item?: Choice;
  variants?: readonly Choice[];
  onPress?: (result: Partial<Choice> & {selectedVariantId?: number; quantity: number}) => void;

  offerId?: number;
  currentStep?: number;
  addCurrentStepItem?: (step: number, item: StepItem) => void;
  /** The product already is the step's choice. */
  isSelected?: boolean;
  /** Hides the amount. */
  isOrderBuilder?: boolean;
}

const getButtonTitle = ({isSelected, offerId}: Props, total: number) => {
  if (isSelected) return strings.MODIFY();
  if (offerId) return strings.NEXT();
  return total ? strings.ADD_BY() : menu.ADD();
};

/** Whether the menu was reloaded without the product. */
const isSoldOutSelector = ({menu: {menuList}}: RootState, item: Choice): boolean =>
  menuList.length > 0 && !findEntryOfLine(item, menuList);

/** Lets the customer choose the variant and amount of a product that isn't a pizza, for the cart or an offer's step. */
const ProductDetail = (props: Props) => {
  const {
    item,
    variants = [],
    onPress,
    offerId,
    currentStep = 0,
    addCurrentStepItem,
    isSelected,
    isOrderBuilder,
  } = props;
  const isPricing = useSelector(({cart}) => !offerId && cart.pricesLoading);
  const {hasFreeUnit, isSoldOut} = useSelectorWhileOpen(state => ({
    hasFreeUnit: !offerId && !!item && isFreeProductSelector(state, item),
    isSoldOut: !offerId && !!item && isSoldOutSelector(state, item),
  }));
  const {goBack} = useScreenNavigation();
  const [quantity, setQuantity] = useState(1);
  // A product that requires a sauce isn't one of its own choices, so it is never the selection.
  const [selected, setSelected] = useState(
    () =>
      getDefaultVariant(item, variants) ??
      (item?.productRequiresSauce
        ? variants.find(({menuableId}) => menuableId === item.side?.menuableId)
        : (isSelected && item) || undefined),
  );

  // The customer's level can make one unit free.
  const total = (selected?.deltaNumber ?? 0) * (hasFreeUnit ? quantity - 1 : quantity);

  const confirm = () => {
    if (!selected) return;
    if (offerId) addCurrentStepItem?.(currentStep, getStepItem(item, selected));
    onPress?.({...item, ...(variants.length > 0 && {selectedVariantId: selected.id}), quantity});
  };

  if (isSoldOut) return <UnavailableProduct onBack={goBack} />;

  return (
    <ProductDetailView
      describedItem={item?.productRequiresSauce ? item : (variants[0] ?? selected)}
      isOrderBuilder={isOrderBuilder}
      loading={isPricing}
      onChangeQuantity={setQuantity}
      onConfirm={confirm}
      onSelect={setSelected}
      priceButtonTitle={getButtonTitle(props, total)}
      product={item?.menuable}
      quantity={quantity}
      selected={selected}
      total={total}
      variants={variants}
    />
  );
};

export default ProductDetail;
