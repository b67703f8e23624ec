/** The natural size of the image at an address; nothing when it is none. */
export const imageSize = (address: string) =>
  new Promise<{ width: number; height: number } | undefined>((resolve) => {
    const image = new Image()
    image.onload = () => resolve({ width: image.naturalWidth, height: image.naturalHeight })
    image.onerror = () => resolve(undefined)
    image.src = address
  })
