import { vi } from 'vitest'

/** Stands for the browser's drawing, which the test's page lacks: data URLs whose file says "drawn" are pictures. */
export function showPictures() {
  class ShownImage {
    naturalWidth = 1
    naturalHeight = 1
    onload?: () => void
    onerror?: () => void
    set src(address: string) {
      queueMicrotask(() => (atob(address.split(',')[1] ?? '') === 'drawn' ? this.onload?.() : this.onerror?.()))
    }
  }
  vi.stubGlobal('Image', ShownImage)
}
