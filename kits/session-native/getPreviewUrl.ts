import { deviceAddress, type MediaFile } from './nativeShell'

/** An address that shows a picked file before its upload. */
export const getPreviewUrl = (file: File | MediaFile) => {
  try {
    return URL.createObjectURL(file as File)
  } catch {
    // The phone shell's own files lie on the device, outside the web view.
    return deviceAddress(file as MediaFile)
  }
}
