import {type ReactNode, useEffect, useState} from 'react';

const TICK_MS = 1000;

interface Props {
  /** In seconds. */
  initialTime?: number;
  children: (remaining: number, restart: () => void) => ReactNode;
}

const createRun = (seconds: number) => ({seconds, end: Date.now() + seconds * TICK_MS});

/** Counts the seconds down to zero and renders its content with the time left. */
export const CountdownTimer = ({initialTime = 0, children}: Props) => {
  const [run, setRun] = useState(() => createRun(initialTime));
  const [remaining, setRemaining] = useState(initialTime);

  const restart = () => {
    setRun(createRun(initialTime));
    setRemaining(initialTime);
  };
  if (run.seconds !== initialTime) restart();

  useEffect(() => {
    const ticking = setInterval(() => {
      // Use the clock, because timers pause while the customer reads the code in another app.
      const left = Math.max(0, Math.round((run.end - Date.now()) / TICK_MS));
      setRemaining(left);
      if (left === 0) clearInterval(ticking);
    }, TICK_MS);
    return () => clearInterval(ticking);
  }, [run]);

  return children(remaining, restart);
};
