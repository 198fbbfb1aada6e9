// One chunk for all screens of the customizer. With a chunk each, it would move to the chunk that everybody downloads.
export {default as MakeYourOfferStep} from './MakeYourOfferStep';
export {default as MakeYourPizza} from '../screens/MakeYourPizza';
export {default as PizzaBase} from './PizzaBase';
export {default as PizzaLeftHalf} from './PizzaLeftHalf';
export {default as PizzaRightHalf} from './PizzaRightHalf';
