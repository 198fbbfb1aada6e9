export interface QrScannerProps {
  /** Stops the preview and the scanning. */
  isPaused: boolean;
  /** Called again and again for as long as a QR code is in view. */
  onScan: (data: string) => void;
  /** The camera or the decoder couldn't be started. */
  onError: () => void;
}
