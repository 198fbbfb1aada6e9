import addresses from '@/app/components/Addresses/texts';
import codeInput from '@/app/components/CodeInput/texts';
import codeVerification from '@/app/components/CodeVerification/texts';
import addCreditCardInfo from '@/app/components/ConnectedDialog/components/AddCreditCardInfo/texts';
import blockedItemsDialog from '@/app/components/ConnectedDialog/components/BlockedItemsDialog/texts';
import businessHours from '@/app/components/ConnectedDialog/components/BusinessHours/texts';
import buyWithOneClick from '@/app/components/ConnectedDialog/components/BuyWithOneClickDialog/texts';
import cvcPromptDialog from '@/app/components/ConnectedDialog/components/CvcPromptDialog/texts';
import dynamicPricesDialog from '@/app/components/ConnectedDialog/components/DynamicPricesDialog/texts';
import fornoPointsGuest from '@/app/components/ConnectedDialog/components/FornoPointsGuest/texts';
import identificationCardDialog from '@/app/components/ConnectedDialog/components/IdentificationCardDialog/texts';
import loyaltyOldUsers from '@/app/components/ConnectedDialog/components/LoyaltyOldUsersDialog/texts';
import missingItemsDialog from '@/app/components/ConnectedDialog/components/MissingItems/MissingItemsDialog/texts';
import noItemsToAddDialog from '@/app/components/ConnectedDialog/components/MissingItems/NoItemsToAddDialog/texts';
import orderCreatedDialog from '@/app/components/ConnectedDialog/components/OrderCreatedDialog/texts';
import orderCreatingDialog from '@/app/components/ConnectedDialog/components/OrderCreatingDialog/texts';
import paymentErrorDialog from '@/app/components/ConnectedDialog/components/PaymentErrorDialog/texts';
import upsellingModal from '@/app/components/ConnectedDialog/components/UpsellingModal/texts';
import modifyPizzaDialog from '@/app/components/ConnectedDialog/v2/components/ModifyPizza/texts';
import customCheckbox from '@/app/components/CustomCheckboxList/components/CustomCheckbox/texts';
import customDialog from '@/app/components/CustomDialog/texts';
import menuHeader from '@/app/components/CustomHeader/texts';
import dispatchMethods from '@/app/components/DispatchMethods/texts';
import estimatedDeliveryTime from '@/app/components/EstimatedDeliveryTime/texts';
import inviteFriendsCard from '@/app/components/InviteFriendsCard/texts';
import offerVariantModal from '@/app/components/OfferVariantModal/texts';
import placeLabel from '@/app/components/StoreInfoCard/components/PlaceLabel/texts';
import stores from '@/app/components/Stores/texts';
import userAddresses from '@/app/components/UserAddresses/texts';
import withNetworkError from '@/app/components/WithNetworkError/texts';
import enterAddress from '@/app/screens/Auth/screens/EnterAddress/texts';
import fixLocation from '@/app/screens/Auth/screens/FixLocation/texts';
import login from '@/app/screens/Auth/screens/Login/texts';
import passwordlessLogin from '@/app/screens/Auth/screens/PasswordlessLogin/texts';
import pickUpOrDelivery from '@/app/screens/Auth/screens/PickUpOrDelivery/texts';
import passwordRecoverySuccess from '@/app/screens/Auth/screens/RecoverPassword/screens/PasswordRecoverySuccess/texts';
import resetPasswordCodeVerification from '@/app/screens/Auth/screens/RecoverPassword/screens/ResetPasswordCodeVerification/texts';
import recoverPassword from '@/app/screens/Auth/screens/RecoverPassword/texts';
import signUpCodeVerification from '@/app/screens/Auth/screens/SignUp/screens/SignUpCodeVerification/texts';
import signUp from '@/app/screens/Auth/screens/SignUp/texts';
import storeLocation from '@/app/screens/Auth/screens/StoreLocation/texts';
import auth from '@/app/screens/Auth/texts';
import giftCardDescription from '@/app/screens/Home/components/CartItem/components/GiftCardDescription/texts';
import tutorial from '@/app/screens/Home/components/TutorialModal/texts';
import addTip from '@/app/screens/Home/screens/Cart/components/AddTip/texts';
import deliveryTimeIndicator from '@/app/screens/Home/screens/Cart/components/DeliveryTimeIndicator/texts';
import electronicBillInput from '@/app/screens/Home/screens/Cart/components/ElectronicBillInput/texts';
import extraSauces from '@/app/screens/Home/screens/Cart/components/ExtraSauces/texts';
import minDeliveryWarning from '@/app/screens/Home/screens/Cart/components/MinPriceWarning/texts';
import emptyCart from '@/app/screens/Home/screens/Cart/components/OrderCard/components/OrderDetailList/components/EmptyCart/texts';
import deliveryTime from '@/app/screens/Home/screens/Cart/screens/DeliveryTime/texts';
import cards from '@/app/screens/Home/screens/Cart/screens/PaymentMethods/texts';
import scheduleDeliveryTime from '@/app/screens/Home/screens/Cart/screens/ScheduleDeliveryTime/texts';
import cart from '@/app/screens/Home/screens/Cart/texts';
import checkOut from '@/app/screens/Home/screens/CheckOrder/texts';
import companyForm from '@/app/screens/Home/screens/CompanyForm/texts';
import crossSelling from '@/app/screens/Home/screens/CrossSelling/texts';
import editAddress from '@/app/screens/Home/screens/EditAddress/texts';
import customPizza from '@/app/screens/Home/screens/Menu/components/CustomPizza/texts';
import nutritionalInfoButton from '@/app/screens/Home/screens/Menu/components/MenuItemDetails/components/MenuItemDescription/components/NutritionalInfoButton/texts';
import offerItemDetails from '@/app/screens/Home/screens/Menu/components/MenuItemList/components/OfferItem/components/OfferItemDetails/texts';
import guestInformation from '@/app/screens/Home/screens/Menu/screens/GuestInformation/texts';
import guestPasswordInput from '@/app/screens/Home/screens/Menu/screens/GuestPasswordInput/texts';
import makeYourPizza from '@/app/screens/Home/screens/Menu/screens/MakeYourPizza/texts';
import menu from '@/app/screens/Home/screens/Menu/texts';
import pizzaVariantModal from '@/app/screens/Home/screens/Menu/v2/components/BottomModal/components/PizzaVariantModal/texts';
import offerItemDetailsV2 from '@/app/screens/Home/screens/Menu/v2/components/MenuItemList/components/OfferItem/components/OfferItemDetails/texts';
import nutritionalTags from '@/app/screens/Home/screens/Menu/v3/screens/OrderBuilder/components/NutritionalTags/texts';
import offerMonitor from '@/app/screens/Home/screens/Menu/v3/screens/OrderBuilder/components/OfferMonitor/texts';
import optionalIngredientChange from '@/app/screens/Home/screens/Menu/v3/screens/OrderBuilder/components/OptionalIngredientChange/texts';
import activeOrders from '@/app/screens/Home/screens/Orders/texts';
import landingLoyalty from '@/app/screens/Home/screens/Points/components/LandingLoyalty/texts';
import points from '@/app/screens/Home/screens/Points/texts';
import accountConfiguration from '@/app/screens/Home/screens/Profile/screens/AccountConfiguration/texts';
import cardAddition from '@/app/screens/Home/screens/Profile/screens/CardAddition/texts';
import deleteAccount from '@/app/screens/Home/screens/Profile/screens/DeleteAccount/texts';
import myAddresses from '@/app/screens/Home/screens/Profile/screens/MyAddresses/components/Addresses/texts';
import handleAddress from '@/app/screens/Home/screens/Profile/screens/MyAddresses/screens/HandleAddress/texts';
import myCards from '@/app/screens/Home/screens/Profile/screens/MyCards/texts';
import myCompanies from '@/app/screens/Home/screens/Profile/screens/MyCompanies/texts';
import myCoupons from '@/app/screens/Home/screens/Profile/screens/MyCoupons/texts';
import passwordConfiguration from '@/app/screens/Home/screens/Profile/screens/PasswordConfiguration/texts';
import phoneConfiguration from '@/app/screens/Home/screens/Profile/screens/PhoneConfiguration/texts';
import profile from '@/app/screens/Home/screens/Profile/texts';
import promoCouponEntry from '@/app/screens/Home/screens/PromoCouponEntry/texts';
import maintenance from '@/app/screens/Maintenance/texts';
import customHeader from '@/app/v2/components/CustomHeader/texts';
import ingredientTooltipOptions from '@/app/v2/components/CustomPizza/components/Ingredients/components/IngredientCheckboxList/components/IngredientCheckbox/texts';
import customPizzaV2 from '@/app/v2/components/CustomPizza/texts';
import nutritionalDetail from '@/app/v2/components/NutritionalInfo/components/NutritionalDetail/texts';
import ageValidation from '@/app/v3/components/AgeValidationModal/texts';
import tooltipOptions from '@/app/v3/components/CustomCheckboxList/components/CustomCheckbox/texts';
import customCheckboxList from '@/app/v3/components/CustomCheckboxList/texts';
import nutritionalBadge from '@/app/v3/components/NutritionalBadge/texts';
import orderPriceInformation from '@/app/v3/components/OrderPriceInformation/texts';
import paymentMethod from '@/app/v3/components/PaymentMethod/texts';
import pizzaPortionButton from '@/app/v3/components/PizzaPortionButton/texts';
import promoCouponEntryButton from '@/app/v3/components/PromoCouponEntryButton/texts';
import locationPermissions from '@/utils/permissionsUtils/texts';

import type {TextTable} from './table';

/**
 * The text tables of all features, keyed by their folder below src with "$" in place of "/". If two tables share a
 * namespace the earlier one's text wins, so add a new table in the order given by registryOrder.ts.
 */
export const textTableRegistry: Readonly<Record<string, TextTable>> = {
  app$components$Addresses: addresses,
  app$components$CodeInput: codeInput,
  app$components$CodeVerification: codeVerification,
  app$components$ConnectedDialog$components$AddCreditCardInfo: addCreditCardInfo,
  app$components$ConnectedDialog$components$BlockedItemsDialog: blockedItemsDialog,
  app$components$ConnectedDialog$components$BusinessHours: businessHours,
  app$components$ConnectedDialog$components$BuyWithOneClickDialog: buyWithOneClick,
  app$components$ConnectedDialog$components$CvcPromptDialog: cvcPromptDialog,
  app$components$ConnectedDialog$components$DynamicPricesDialog: dynamicPricesDialog,
  app$components$ConnectedDialog$components$IdentificationCardDialog: identificationCardDialog,
  app$components$ConnectedDialog$components$LoyaltyOldUsersDialog: loyaltyOldUsers,
  app$components$ConnectedDialog$components$MissingItems$MissingItemsDialog: missingItemsDialog,
  app$components$ConnectedDialog$components$MissingItems$NoItemsToAddDialog: noItemsToAddDialog,
  app$components$ConnectedDialog$components$OrderCreatedDialog: orderCreatedDialog,
  app$components$ConnectedDialog$components$OrderCreatingDialog: orderCreatingDialog,
  app$components$ConnectedDialog$components$FornoPointsGuest: fornoPointsGuest,
  app$components$ConnectedDialog$components$PaymentErrorDialog: paymentErrorDialog,
  app$components$ConnectedDialog$components$UpsellingModal: upsellingModal,
  app$components$ConnectedDialog$v2$components$ModifyPizza: modifyPizzaDialog,
  app$components$CustomCheckboxList$components$CustomCheckbox: customCheckbox,
  app$components$CustomDialog: customDialog,
  app$components$CustomHeader: menuHeader,
  app$components$DispatchMethods: dispatchMethods,
  app$components$EstimatedDeliveryTime: estimatedDeliveryTime,
  app$components$InviteFriendsCard: inviteFriendsCard,
  app$components$OfferVariantModal: offerVariantModal,
  app$components$StoreInfoCard$components$PlaceLabel: placeLabel,
  app$components$Stores: stores,
  app$components$UserAddresses: userAddresses,
  app$components$WithNetworkError: withNetworkError,
  app$screens$Auth: auth,
  app$screens$Auth$screens$EnterAddress: enterAddress,
  app$screens$Auth$screens$FixLocation: fixLocation,
  app$screens$Auth$screens$Login: login,
  app$screens$Auth$screens$PasswordlessLogin: passwordlessLogin,
  app$screens$Auth$screens$PickUpOrDelivery: pickUpOrDelivery,
  app$screens$Auth$screens$RecoverPassword: recoverPassword,
  app$screens$Auth$screens$RecoverPassword$screens$PasswordRecoverySuccess: passwordRecoverySuccess,
  app$screens$Auth$screens$RecoverPassword$screens$ResetPasswordCodeVerification: resetPasswordCodeVerification,
  app$screens$Auth$screens$SignUp: signUp,
  app$screens$Auth$screens$SignUp$screens$SignUpCodeVerification: signUpCodeVerification,
  app$screens$Auth$screens$StoreLocation: storeLocation,
  app$screens$Home$components$CartItem$components$GiftCardDescription: giftCardDescription,
  app$screens$Home$components$TutorialModal: tutorial,
  app$screens$Home$screens$Cart$components$AddTip: addTip,
  app$screens$Home$screens$Cart$components$DeliveryTimeIndicator: deliveryTimeIndicator,
  app$screens$Home$screens$Cart$components$ElectronicBillInput: electronicBillInput,
  app$screens$Home$screens$Cart$components$ExtraSauces: extraSauces,
  app$screens$Home$screens$Cart$components$MinPriceWarning: minDeliveryWarning,
  app$screens$Home$screens$Cart$components$OrderCard$components$OrderDetailList$components$EmptyCart: emptyCart,
  app$screens$Home$screens$Cart: cart,
  app$screens$Home$screens$Cart$screens$DeliveryTime: deliveryTime,
  app$screens$Home$screens$Cart$screens$PaymentMethods: cards,
  app$screens$Home$screens$Cart$screens$ScheduleDeliveryTime: scheduleDeliveryTime,
  app$screens$Home$screens$CheckOrder: checkOut,
  app$screens$Home$screens$CompanyForm: companyForm,
  app$screens$Home$screens$CrossSelling: crossSelling,
  app$screens$Home$screens$EditAddress: editAddress,
  app$screens$Home$screens$Menu$components$CustomPizza: customPizza,
  app$screens$Home$screens$Menu$components$MenuItemDetails$components$MenuItemDescription$components$NutritionalInfoButton:
    nutritionalInfoButton,
  app$screens$Home$screens$Menu$components$MenuItemList$components$OfferItem$components$OfferItemDetails:
    offerItemDetails,
  app$screens$Home$screens$Menu: menu,
  app$screens$Home$screens$Menu$screens$GuestInformation: guestInformation,
  app$screens$Home$screens$Menu$screens$GuestPasswordInput: guestPasswordInput,
  app$screens$Home$screens$Menu$screens$MakeYourPizza: makeYourPizza,
  app$screens$Home$screens$Menu$v2$components$BottomModal$components$PizzaVariantModal: pizzaVariantModal,
  app$screens$Home$screens$Menu$v2$components$MenuItemList$components$OfferItem$components$OfferItemDetails:
    offerItemDetailsV2,
  app$screens$Home$screens$Menu$v3$screens$OrderBuilder$components$NutritionalTags: nutritionalTags,
  app$screens$Home$screens$Menu$v3$screens$OrderBuilder$components$OfferMonitor: offerMonitor,
  app$screens$Home$screens$Menu$v3$screens$OrderBuilder$components$OptionalIngredientChange: optionalIngredientChange,
  app$screens$Home$screens$Orders: activeOrders,
  app$screens$Home$screens$Points$components$LandingLoyalty: landingLoyalty,
  app$screens$Home$screens$Points: points,
  app$screens$Home$screens$Profile: profile,
  app$screens$Home$screens$Profile$screens$AccountConfiguration: accountConfiguration,
  app$screens$Home$screens$Profile$screens$CardAddition: cardAddition,
  app$screens$Home$screens$Profile$screens$DeleteAccount: deleteAccount,
  app$screens$Home$screens$Profile$screens$MyAddresses$components$Addresses: myAddresses,
  app$screens$Home$screens$Profile$screens$MyAddresses$screens$HandleAddress: handleAddress,
  app$screens$Home$screens$Profile$screens$MyCards: myCards,
  app$screens$Home$screens$Profile$screens$MyCompanies: myCompanies,
  app$screens$Home$screens$Profile$screens$MyCoupons: myCoupons,
  app$screens$Home$screens$Profile$screens$PasswordConfiguration: passwordConfiguration,
  app$screens$Home$screens$Profile$screens$PhoneConfiguration: phoneConfiguration,
  app$screens$Home$screens$PromoCouponEntry: promoCouponEntry,
  app$screens$Maintenance: maintenance,
  app$v2$components$CustomHeader: customHeader,
  app$v2$components$CustomPizza$components$Ingredients$components$IngredientCheckboxList$components$IngredientCheckbox:
    ingredientTooltipOptions,
  app$v2$components$CustomPizza: customPizzaV2,
  app$v2$components$NutritionalInfo$components$NutritionalDetail: nutritionalDetail,
  app$v3$components$AgeValidationModal: ageValidation,
  app$v3$components$CustomCheckboxList$components$CustomCheckbox: tooltipOptions,
  app$v3$components$CustomCheckboxList: customCheckboxList,
  app$v3$components$NutritionalBadge: nutritionalBadge,
  app$v3$components$OrderPriceInformation: orderPriceInformation,
  app$v3$components$PaymentMethod: paymentMethod,
  app$v3$components$PizzaPortionButton: pizzaPortionButton,
  app$v3$components$PromoCouponEntryButton: promoCouponEntryButton,
  utils$permissionsUtils: locationPermissions,
};
