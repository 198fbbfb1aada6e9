/** A step's selection is stored under this prefix and the step's number, counted from 0. */
export const STEP = 'Step';

/** The products of a step that share this field are variants of one product. */
export const PRODUCT_ID = 'productId';
