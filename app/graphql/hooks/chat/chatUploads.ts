import { createStore } from 'kits/react-tools/createStore'

/** As it waits for its member's next sign-in, too, if the session ends meanwhile. */
export interface ChatUpload {
  /** Of the message that is to carry the file. */
  uuid: string
  roomId: number
  name: string
  /** The time of a message that was there before, in unix seconds: the file's own stands after it. */
  sentAfter: number
}

/** The files on their way to chats. Their notices outlive the chat's screen. */
export const chatUploads = createStore<{ files: readonly ChatUpload[] }>({ files: [] })

/** Under this name those wait for their member's next sign-in that were on their way when the session ended. */
export const LEFT_CHAT_FILES = 'chat-files'

/** Of those that aren't wanted any more, only their notice tells. */
export const forgetUploads = (isOver: (upload: ChatUpload) => boolean) =>
  chatUploads.set({ files: chatUploads.get().files.filter((upload) => !isOver(upload)) })
