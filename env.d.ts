/// <reference types="expo/types" />

declare module '*.svg' {
  const Drawing: import('./src/app/components/Drawing/types').DrawingComponent;
  export default Drawing;
}
