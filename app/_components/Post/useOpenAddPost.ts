import { BusMessageType, useSendBusMessage } from 'kits/message-bus/MessageBus'
import { useCallback } from 'react'
import type { PreFilledPost } from '~/_components/Post/PostContext/types'
import { RightDrawerType } from '~/navigation/RightDrawerType'
import type { PostType } from './PostType'

interface NewPost {
  type: PostType
  preFilledPost: PreFilledPost
}

/** Opens the drawer with a new post, also from within a dialog: all that are open make way for it. */
export function useOpenAddPost() {
  const sendBusMessage = useSendBusMessage()
  return useCallback(
    (drawerProps: NewPost) => {
      const params = { open: true, type: RightDrawerType.addPost, drawerProps }
      sendBusMessage({ type: BusMessageType.openDrawer, params })
    },
    [sendBusMessage],
  )
}
