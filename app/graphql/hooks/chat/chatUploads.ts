import { createStore } from 'kits/react-tools/createStore'

/** How many files are on their way to chats. Their notices outlive the chat's screen. */
export const chatUploads = createStore({ count: 0 })
