/*
 * Opens a mailto link to the author, with 'Re: ' and the post's title as the subject.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { useCallback } from 'react'
import type { PostAction } from './PostAction'

interface MailToAuthor extends PostAction {
  userEmail?: string | null
}

export function useSendPostClientEmail({ post, userEmail }: MailToAuthor) {
  const title = post.content?.title
  const sendEmailToClient = useCallback(() => {
    // Encoding comes last: 'Q&A' becomes 'Q%26A', since a bare & would start another field of the
    // link. A missing title leaves just 'Re: '.
    const subject = encodeURIComponent(decodeReferences(title ?? ''))
    openExternal(`mailto:${userEmail ?? ''}?subject=Re:%20${subject}`)
  }, [title, userEmail])
  return { sendEmailToClient }
}
