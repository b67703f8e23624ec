import { imageSize } from '~/_components/ImageCropSelector/imageSize'

/** A picked file as a data URL; nothing when the browser can't show it as a picture. */
export async function readPicture(file: File) {
  const address = await new Promise<string | undefined>((resolve) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => resolve(undefined)
    reader.readAsDataURL(file)
  })
  return address && (await imageSize(address)) ? address : undefined
}
