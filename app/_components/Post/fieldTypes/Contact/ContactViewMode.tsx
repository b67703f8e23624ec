/*
 * Shows the chosen contact as a button that opens the screen for a new post. A click reads the
 * saved post from the post store and the domain name from the app settings, getReply turns them
 * into a post type with pre-filled content, and openAddPost receives the result.
 */
import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { Button } from 'kits/buttons/buttonIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import type { PreFilledPost, SavedPost } from '~/_components/Post/PostContext/types'
import { PostType } from '~/_components/Post/PostType'
import { titleOfReply } from '~/_components/Post/titleOfReply'
import { useOpenAddPost } from '~/_components/Post/useOpenAddPost'
import type { FieldComponentProps } from '../FieldComponentProps'
import { type ContactRecord, isContact, isRoom } from './ContactRecord'

/** What the screen for new posts starts with: a post in the contact's room, or a private one to the member. */
export function getReply(contact: ContactRecord, saved: SavedPost | null, domainName?: string) {
  const { id, name, image } = contact
  const title = titleOfReply(saved?.content?.title)
  // A room gets a regular post with a title only; the body that points back to the saved post is
  // added for private replies alone.
  if (isRoom(contact)) {
    const preFilledPost: PreFilledPost = { room: { id, name, iconUrl: image }, content: { title } }
    return { type: PostType.Regular, preFilledPost }
  }
  // With the domain name example.org and a saved post 7, the body reads "RE: example.org/posts/7".
  const body = { name: 'body', value: `RE: ${domainName}/posts/${saved?.id}` }
  const preFilledPost: PreFilledPost = {
    privatePostRecipients: [{ id, displayName: name, avatarSrc: image }],
    content: { title, form: { body } },
  }
  return { type: PostType.Private, preFilledPost }
}

export function ContactViewMode({ savedValue }: Pick<FieldComponentProps<ContactRecord | null>, 'savedValue'>) {
  const { domain_name } = useAppSettings()
  const post = usePostContextStore()
  const openAddPost = useOpenAddPost()
  // An empty field, or a value that isContact rejects, shows nothing. The check stands below the
  // hooks because React needs the same hooks to run on each render.
  if (!isContact(savedValue)) return null
  return (
    <Button
      secondary
      width="auto"
      text={savedValue.button_label || 'Contact'}
      rightIcon={faPaperPlane}
      onClick={() => openAddPost(getReply(savedValue, post.get().saved, domain_name))}
    />
  )
}
