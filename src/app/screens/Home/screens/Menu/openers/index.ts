// Everything that opens a product or an offer goes through these thunks. Asking for an address is up to the caller:
//
//     if (dispatch(requireAddress(item))) dispatch(openProduct(item));

export {requireAddress} from './address';
export {INITIAL_STEP, openOffer} from './offer';
export {loadPizzaDetail, editHalfPizza, openCreatePizza, openHalfPizza, openPizzaDetail} from './pizza';
export {getProductCard, loadProductDetail, openProduct} from './product';
export {handleSelectedMenuItemEffect} from './replay';
