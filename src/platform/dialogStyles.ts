import type {CSSProperties} from 'react';

const font = {font: '16px/1.4 system-ui, sans-serif', color: '#333'};

/** Styles for the browser's versions of system dialogs. They carry units because the elements are created without React. */
export const dialogStyles = {
  dialog: {...font, boxSizing: 'border-box', border: '0', borderRadius: '12px', boxShadow: '0 8px 32px #0005'},
  buttons: {display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: '4px', marginTop: '16px'},
  button: {
    ...font,
    minHeight: '44px',
    padding: '8px',
    border: '0',
    background: 'none',
    color: '#2d5d2a',
    fontWeight: 'bold',
    cursor: 'pointer',
  },
} satisfies Record<string, CSSProperties>;
