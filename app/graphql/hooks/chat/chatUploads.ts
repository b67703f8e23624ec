import { createStore } from 'kits/react-tools/createStore'

interface Upload {
  /** Of the message that is to carry the file. */
  uuid: string
  roomId?: number
}

/** The files on their way to chats. Their notices outlive the chat's screen. */
export const chatUploads = createStore<{ files: readonly Upload[] }>({ files: [] })

/** Of those that aren't wanted any more, only their notice tells. */
export const forgetUploads = (isOver: (upload: Upload) => boolean) =>
  chatUploads.set({ files: chatUploads.get().files.filter((upload) => !isOver(upload)) })
