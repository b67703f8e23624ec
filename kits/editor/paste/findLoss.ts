import type { EditorConfig } from '../config/buildEditorConfig'
import { isPicture, pastedFiles } from './pastedFiles'

/** Under such an address only the mail program or word processor finds the picture. */
const OUT_OF_REACH = /<img\b[^>]*\ssrc=["']?(?:cid|file):/i

const fileLost = { id: 'editor_file_not_pasted', defaultText: "Files like this can't be added here" }
const someLost = {
  id: 'editor_pictures_left_behind',
  defaultText: "Some pictures didn't come along. Please copy them one by one",
}
const onlyByAddress = {
  id: 'editor_pictures_by_address_only',
  defaultText: 'Pictures can only be added here by their address',
}
const picturesLost = { id: 'editor_pictures_not_pasted', defaultText: "Pictures can't be added here" }

/** Why something of a paste or a drop isn't in the text now; nothing where all of it is. */
export function findLoss(data: DataTransfer, { imagePaste, events }: EditorConfig, isTextTaken: boolean) {
  const files = pastedFiles(data)
  if (!files.every(isPicture)) return fileLost
  const html = data.getData('text/html')
  if (imagePaste && events.onImageInsert) return OUT_OF_REACH.test(html) ? someLost : undefined
  if (isTextTaken || !(files.length || /<img\b/i.test(html))) return undefined
  return imagePaste ? onlyByAddress : picturesLost
}
