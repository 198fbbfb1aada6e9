import {type CSSProperties, useEffect, useEffectEvent, useRef} from 'react';
import {prepareZXingModule, purgeZXingModule, readBarcodes} from 'zxing-wasm/reader';
import decoderUrl from 'zxing-wasm/reader/zxing_reader.wasm';

import {closeCamera, openCamera} from './stream';
import type {QrScannerProps} from './types';

const SCAN_INTERVAL_MS = 200;

// By default the decoder is fetched from a public CDN.
const overrides = {locateFile: () => decoderUrl};

const loadDecoder = () =>
  prepareZXingModule({overrides, fireImmediately: true}).catch(error => {
    // The library would remember the failure until the page is reloaded.
    purgeZXingModule();
    throw error;
  });

const readCode = async (video: HTMLVideoElement, canvas: HTMLCanvasElement) => {
  const {videoWidth: width, videoHeight: height} = video;
  const context = Object.assign(canvas, {width, height}).getContext('2d', {willReadFrequently: true});
  if (!width || !context) return undefined;
  context.drawImage(video, 0, 0);
  const [code] = await readBarcodes(context.getImageData(0, 0, width, height), {formats: ['QRCode']});
  return code?.text;
};

const scan = async (video: HTMLVideoElement, signal: AbortSignal, onScan: (data: string) => void) => {
  const stream = await openCamera();
  try {
    if (signal.aborted) return;
    signal.addEventListener('abort', () => closeCamera(stream));
    video.srcObject = stream;
    await loadDecoder();

    const canvas = document.createElement('canvas');
    while (!signal.aborted) {
      const data = await readCode(video, canvas);
      if (data && !signal.aborted) onScan(data);
      await new Promise(resolve => setTimeout(resolve, SCAN_INTERVAL_MS));
    }
  } finally {
    closeCamera(stream);
  }
};

/** Fills its parent with the camera's preview. Expo's own view would leave the camera on if closed while it starts. */
export const QrScanner = ({isPaused, onScan, onError}: QrScannerProps) => {
  const video = useRef<HTMLVideoElement>(null);
  const reportScan = useEffectEvent(onScan);
  const reportError = useEffectEvent(onError);

  useEffect(() => {
    if (isPaused || !video.current) return undefined;
    const controller = new AbortController();
    scan(video.current, controller.signal, data => reportScan(data)).catch(() => {
      if (!controller.signal.aborted) reportError();
    });
    return () => controller.abort();
  }, [isPaused]);

  return <video ref={video} aria-hidden autoPlay muted playsInline style={style} />;
};

const style: CSSProperties = {position: 'absolute', width: '100%', height: '100%', objectFit: 'cover'};
