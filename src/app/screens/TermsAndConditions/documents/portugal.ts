export const portugal = `# TERMOS E CONDIÇÕES

## 1. Objeto

Estes termos regulam as encomendas feitas à Crustline em Portugal. Ao confirmar uma encomenda, declara que os leu e aceita.

## 2. Encomendas

### 2.1 Quem pode encomendar

Pode encomendar com uma conta ou como convidado. As bebidas alcoólicas só são vendidas a maiores de 18 anos.

### 2.2 Confirmação

Depois de confirmar, tem alguns segundos para anular a encomenda. Em seguida, esta é enviada à loja.

### 2.3 Disponibilidade

O menu depende da loja e do horário. Se um produto esgotar, avisamos antes de cobrar.

### 2.4 Valor mínimo

A entrega ao domicílio exige um valor mínimo, indicado no resumo da encomenda.

## 3. Preços e pagamento

### 3.1 Preços

Os preços são apresentados em euros e incluem IVA. A taxa de entrega é indicada à parte.

### 3.2 Meios de pagamento

#### 3.2.1 Pagamento na entrega

- Em numerário.
- Com cartão, se a loja o aceitar.

#### 3.2.2 Pagamento online

A cobrança é feita por uma plataforma de pagamentos. A aplicação não guarda o número do seu cartão.

### 3.3 Promoções

Os cupões e as promoções não são acumuláveis, salvo indicação em contrário.

### 3.4 Fatura

Pode indicar o seu NIF ao fazer a encomenda.

## 4. Entrega

### 4.1 Modalidades

- Entrega ao domicílio, dentro da área de cada loja.
- Recolha na loja que escolher.

### 4.2 Prazos

Os tempos de entrega são estimados e podem variar com o trânsito e a procura.

### 4.3 Ausência

Se não conseguirmos entregar a encomenda, ligamos para o número que indicou.

## 5. Livre resolução

Os alimentos preparados são bens perecíveis e não admitem livre resolução. Se uma encomenda chegar incompleta ou em mau estado, substituímo-la ou devolvemos o seu valor.

## 6. Alergénios

Os nossos produtos são preparados em cozinhas onde se manuseiam glúten, laticínios e outros alergénios. Consulte a loja antes de encomendar.

## 7. Dados pessoais

Tratamos os seus dados para preparar e entregar as suas encomendas, nos termos da nossa política de privacidade.

## Reclamações

Todas as lojas dispõem de livro de reclamações. Pode também contactar-nos pelo centro de ajuda da aplicação.

## Lei aplicável

Estes termos regem-se pela lei portuguesa.
`;
