import type {CSSProperties} from 'react';

const font = {font: '16px/1.5 "Forno Sans", system-ui, sans-serif', color: '#333'};

/** Styles for the browser's versions of system dialogs. They carry units because the elements are created without React. */
export const dialogStyles = {
  dialog: {...font, boxSizing: 'border-box', border: '0', borderRadius: '12px', boxShadow: '0 8px 32px #0005'},
  buttons: {display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: '8px', marginTop: '16px'},
  button: {
    ...font,
    minHeight: '44px',
    padding: '8px',
    border: '0',
    background: 'none',
    color: '#2d5d2a',
    fontFamily: 'FornoSans-Bold, system-ui, sans-serif',
    fontWeight: 'bold',
    cursor: 'pointer',
    outlineColor: '#93a709',
  },
  /** Added to the button that confirms. */
  confirm: {padding: '8px 24px', borderRadius: '50px', background: '#2d5d2a', color: '#fff', outlineOffset: '3px'},
} satisfies Record<string, CSSProperties>;
