const spanish = {
  open: 'Ver',
  leaveCartWarning: 'No te olvides de los productos en el carrito',
  close: 'Cerrar',
};
const portuguese = {
  open: 'Ver',
  leaveCartWarning: 'Não te esqueças dos produtos no cesto',
  close: 'Fechar',
};

export const cartReminderStrings = {es: spanish, cl: spanish, cr: spanish, gt: spanish, pa: spanish, pt: portuguese};
