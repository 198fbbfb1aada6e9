import {useState} from 'react';

import BusinessHours from '@/app/components/ConnectedDialog/components/BusinessHours';
import {DispatchMethods} from '@/app/components/DispatchMethods';
import {ClosedStoreCard} from '@/app/components/DispatchMethods/ClosedStoreCard';
import {OutOfCoverageCard} from '@/app/components/DispatchMethods/OutOfCoverageCard';
import {OrderTimeOptions} from '@/app/components/DispatchMethods/ScheduleDeliverySelector/OrderTimeOptions';
import {IconButton} from '@/app/components/IconButton';
import {StoreInfoCard} from '@/app/components/StoreInfoCard';
import {WheelSheet} from '@/app/components/WheelPicker/WheelSheet';
import {normalizeStore} from '@/store/delivery/normalisers';
import {normalizeSchedules} from '@/store/delivery/schedules';
import type {DeliveryDetails, DispatchSection} from '@/store/delivery/types';
import {DAYS_OF_THE_WEEK} from '@/utils/dates';

import {Example} from '../Example';

const ignore = () => {};

const hours = Object.values(DAYS_OF_THE_WEEK).flatMap((day, id) =>
  [
    ['12:00', '15:00'],
    ['18:00', day === 'sunday' ? '22:00' : '23:30'],
  ].map(([from, to]) => ({
    id,
    day,
    dispatch_method: 'in_store' as const,
    opening_time: `2000-01-01T${from}:00.000Z`,
    closing_time: `2000-01-01T${to}:00.000Z`,
  })),
);

const open = normalizeStore({
  id: 1,
  name: 'Centro',
  text_address: 'Avenida del Libertador General San Martín 1234, Local 5',
  latitude: '0',
  longitude: '0',
  open: true,
  pick_up_wait_time: 15,
  business_hours: hours,
});
const closed = {...open, id: 2, name: 'Norte', open: false};
const point = {textAddress: 'Parque Poniente 1', deliveryInstructions: 'Te esperamos en la entrada.', stores: [open]};

const pickUp: DispatchSection = {
  title: 'in_store',
  items: [
    open,
    closed,
    {...point, id: 1, name: 'Parque Poniente', isHotspot: true},
    {...point, id: 2, name: 'Estacionamiento del Parque Poniente', fornocar: true},
  ],
};
const homeDelivery: DispatchSection = {title: 'qz_delivery', items: [open]};
const section = {
  details: {},
  dispatchMethods: [homeDelivery, pickUp],
  onChangeStore: ignore,
  onDeliveryDetailsChange: ignore,
};

const TIMES = Array.from({length: 12}, (_value, index) => `${12 + index}:00 - ${12 + index}:10`);

const Timing = () => {
  const [isPicking, setPicking] = useState(false);
  const [index, setIndex] = useState(3);
  return (
    <>
      <OrderTimeOptions
        canSchedule
        deliveryWaitTime="35 min aprox"
        isOpenStore
        method="qz_delivery"
        onChooseTime={() => setPicking(true)}
        timeLabel={`Hoy, ${TIMES[index]}`}
      />
      <WheelSheet
        accessibilityLabel="Elige una hora"
        cancelTitle="Cancelar"
        confirmTitle="Confirmar"
        initialIndex={index}
        onCancel={() => setPicking(false)}
        onConfirm={chosen => {
          setIndex(chosen);
          setPicking(false);
        }}
        options={TIMES}
        title="Hoy"
        visible={isPicking}
      />
    </>
  );
};

const Hours = () => {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <IconButton onPress={() => setVisible(true)} small secondary title="Horarios" />
      <BusinessHours
        dialogContent={{schedules: normalizeSchedules(closed.businessHours), deliveryType: 'in_store'}}
        onCloseDialog={() => setVisible(false)}
        visible={visible}
      />
    </>
  );
};

const HomeDelivery = () => {
  const [details, setDetails] = useState<DeliveryDetails>({});
  return (
    <DispatchMethods
      {...section}
      details={details}
      isDeliveryAddress
      isLogged
      onDeliveryDetailsChange={changes => setDetails({...details, ...changes})}
      selectedSection={homeDelivery}
    />
  );
};

const Stores = () => (
  <>
    <Example name="Now or later, with the wheel">
      <Timing />
    </Example>
    <Example name="Pick-up places">
      <DispatchMethods {...section} isDeliveryDisabled selectedSection={pickUp} />
    </Example>
    <Example name="Home delivery from a closed store">
      <HomeDelivery />
    </Example>
    <Example name="No store">
      <DispatchMethods {...section} dispatchMethods={[]} />
    </Example>
    <Example name="Compact store card">
      <StoreInfoCard contactFormSearch index={1} onPress={ignore} storeInfo={closed} />
    </Example>
    <Example name="ClosedStoreCard">
      <ClosedStoreCard store={closed} />
    </Example>
    <Example name="OutOfCoverageCard">
      <OutOfCoverageCard goBack={ignore} />
    </Example>
    <Example name="BusinessHours">
      <Hours />
    </Example>
  </>
);

export default Stores;
