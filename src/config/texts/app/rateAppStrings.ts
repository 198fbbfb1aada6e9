const spanish = {
  rateTitle: '¿Disfrutando la aplicación?',
  rateSubtitle: 'Tu opinión nos importa mucho.\n¿Quieres evaluarla ahora?',
  rateConfirm: 'Valorar Crustline',
  rateLater: 'Recordarme luego',
  rateDenied: 'No, gracias',
};
const spainAndChile = {...spanish, rateConfirm: 'Calificar a Crustline'};
const portuguese = {
  rateTitle: 'Estás a gostar da aplicação?',
  rateSubtitle: 'A opinião dos nossos clientes é para nós fundamental!\nQueres efectuar-la agora?',
  rateConfirm: 'Avaliar Crustline',
  rateLater: 'Lembrar-me mais tarde',
  rateDenied: 'Não, obrigado',
};

export const rateAppStrings = {
  es: spainAndChile,
  cl: spainAndChile,
  cr: spanish,
  gt: spanish,
  pa: spanish,
  pt: portuguese,
};
