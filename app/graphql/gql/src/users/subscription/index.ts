export { USER_LIST_UPDATED } from './userListUpdated'
export { USER_ONLINE_NOTIFICATION } from './userOnlineNotification'
export { VIDEO_CHAT_UPDATED } from './videoChatUpdated'
