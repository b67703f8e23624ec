import type { EditorConfig } from '../config/buildEditorConfig'
import { isPicture, pastedFiles } from './pastedFiles'

/** Under such an address only the mail program or word processor finds the picture. */
const OUT_OF_REACH = /<img\b[^>]*\ssrc=["']?(?:cid|file):/i

/** Why something of a paste or a drop isn't in the text now (for `editorText`); nothing where all of it is. */
export function findLoss(data: DataTransfer, { imagePaste, events }: EditorConfig, isTextTaken: boolean) {
  const files = pastedFiles(data)
  if (!files.every(isPicture)) return "Files like this can't be added here"
  const html = data.getData('text/html')
  if (imagePaste && events.onImageInsert)
    return OUT_OF_REACH.test(html) ? "Some pictures didn't come along. Please copy them one by one" : undefined
  if (isTextTaken || !(files.length || /<img\b/i.test(html))) return undefined
  return imagePaste ? 'Pictures can only be added here by their address' : "Pictures can't be added here"
}
