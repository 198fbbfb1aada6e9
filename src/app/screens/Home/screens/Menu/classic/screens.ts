// The classic builders. Customers meet the offer steps while `show_order_builder` is off; no control opens the others.
export {default as MakeYourOfferStep} from './MakeYourOfferStep';
export {default as MakeYourPizza} from '../screens/MakeYourPizza';
export {default as PizzaBase} from './PizzaBase';
export {default as PizzaLeftHalf} from './PizzaLeftHalf';
export {default as PizzaRightHalf} from './PizzaRightHalf';
