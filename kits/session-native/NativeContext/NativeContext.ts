import { createContext, useContext } from 'react'
import type { MediaFile } from '../nativeShell'

interface NativeServices {
  updateNativeStatusBar(options: { color: string }): void
  /** Both open the device's camera; a cancelled capture rejects. */
  capturePhoto(): Promise<MediaFile[]>
  captureVideo(): Promise<MediaFile[]>
}

const warn = (name: string) => console.warn(`You need to enclose this function with NativeContextProvider: ${name}`)

export const NativeContext = createContext<NativeServices>({
  updateNativeStatusBar: () => warn('updateNativeStatusBar'),
  capturePhoto: async () => {
    warn('capturePhoto')
    return []
  },
  captureVideo: async () => {
    warn('captureVideo')
    return []
  },
})

export const useNativeContext = () => useContext(NativeContext)
