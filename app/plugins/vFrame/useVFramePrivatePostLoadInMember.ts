import { useDrawerContext } from '~/navigation/DrawerContext'
import { RightDrawerType } from '~/navigation/RightDrawerType'
import { useVFrame } from './useVFrame'
import { VFrameAction } from './VFrameAction'

/** Opens a new private post that a framed page has begun. */
export function useVFramePrivatePostLoadInMember() {
  const drawer = useDrawerContext()
  useVFrame(VFrameAction.sendPrivateMessage, ({ e }) => {
    const { sendingTo = [], title = '', body = '' } = e.data
    const preFilledPost = {
      privatePostRecipients: sendingTo.map((recipient) => ({
        id: recipient.user_id,
        displayName: recipient.display_user_name,
        avatarSrc: recipient.user_avatar_src,
      })),
      content: { title, form: { body: { name: 'body', value: body } } },
    }
    const request = { open: true, type: RightDrawerType.addPost, drawerProps: { type: 'Private', preFilledPost } }
    drawer?.toggleRightDrawer(request)()
  })
}
