import { saveAndOpenFile } from 'kits/session-native/NativeContext/saveAndOpenFile'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { PhraseError } from '~/_translate/PhraseError'

/** Gives the member a file that the client holds: as a download, in the phone shell in the device's own app for it. */
export async function saveFile(fileData: Blob, fileName: string) {
  if (isNativeShell()) {
    if (await saveAndOpenFile({ fileData, fileName, fileType: fileData.type })) return
    throw new PhraseError('file_not_opened', 'The device could not open the file')
  }
  const address = URL.createObjectURL(fileData)
  Object.assign(document.createElement('a'), { href: address, download: fileName }).click()
  setTimeout(() => URL.revokeObjectURL(address), 60_000)
}
