/*
 * The button below the list of attendees, which opens the form for a new private post with
 * recipients, title and event filled in. The recipients come from the statistics that the list has
 * loaded for the same post and filter, the title from the post context. Nothing is sent here; the
 * press just hands the draft to openAddPost.
 */
import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { decodeReferences } from 'kits/content/decodeReferences'
import { Icon } from 'kits/icons/iconIndex'
import { T5 } from 'kits/settings-theme/themeIndex'
import { FooterButton } from '~/_components/Menus/FooterButton'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PostType } from '~/_components/Post/PostType'
import { useOpenAddPost } from '~/_components/Post/useOpenAddPost'
import { Translate } from '~/_translate/Translate'
import { usePostViewerInputStats } from '~/graphql/hooks/posts/postsHooksIndex'

/** Begins a private post to the members of the list above it, which has just read them. */
export function AttendingEventStatusWidgetFooter({ postId }: { postId: number }) {
  // Reads the cache without a request of its own, so it depends on the list having asked with the
  // same post and filter. Until then the recipients are undefined.
  const { data } = usePostViewerInputStats({ postId, responseFilter: 'Attending' }, 'cache-only')
  const title = usePostContextState(({ saved }) => saved?.content?.title)
  const openAddPost = useOpenAddPost()
  // Entries without a user are dropped, as they have no id to write to. The title is stored with
  // character references, which are decoded first: "R&amp;D day" becomes "Re: R&D day".
  const write = () =>
    openAddPost({
      type: PostType.Private,
      preFilledPost: {
        privatePostRecipients: data?.users?.flatMap(({ user }) =>
          user ? [{ id: user.id, displayName: user.displayName }] : [],
        ),
        content: { title: `Re: ${decodeReferences(title ?? '')}` },
        eventPostId: postId,
      },
    })
  return (
    <FooterButton type="button" primary onClick={write}>
      <Icon icon={faPaperPlane} />
      <T5>
        <Translate id="send_message_to_attendees" />
      </T5>
    </FooterButton>
  )
}
