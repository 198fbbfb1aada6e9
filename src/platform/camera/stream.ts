/** Rejects on a page without HTTPS too, where the browser has no `mediaDevices`. */
export const openCamera = async () => navigator.mediaDevices.getUserMedia({video: {facingMode: 'environment'}});

export const closeCamera = (stream: MediaStream) => stream.getTracks().forEach(track => track.stop());
