/*
 * Shows the members named by a post, by its mode: for reading, the saved mentions as chips that
 * open a member's profile, otherwise a search field for members. The field works on entities from
 * the surrounding context, not on the saved form, and `resetMentions` writes its new list to the
 * post.
 */
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { useOpenUserProfileModal } from '~/_components/Modals/useOpenUserProfileModal'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { SearchEntityType } from '~/types/typesIndex'
import { ChipButton, ChipRow } from './ChipRow'
import { useGlobalMentionHashtagContext } from './GlobalMentionAndHashtagContext'

interface SavedMention {
  user_id: number
  /**
   * Only shown, never used to find the member: where it is null or left out, the chip has the bare
   * @ sign.
   */
  alias?: string | null
}

export function MentionTag({ mention }: { mention: SavedMention }) {
  const { openUserProfileModal } = useOpenUserProfileModal()
  return (
    <ChipButton type="button" onClick={() => openUserProfileModal({ userId: mention.user_id })}>
      @ {mention.alias}
    </ChipButton>
  )
}

function GlobalMentionViewMode() {
  // The type of what is saved isn't relied on: anything but a filled array draws nothing, so `map`
  // can't meet a text or null.
  const mentions: unknown = usePostContextState(({ saved }) => saved?.content?.mentions)
  if (!Array.isArray(mentions) || !mentions.length) return null
  return (
    <ChipRow heading={<Translate id="mentions" defaultText="Mentions" />}>
      {mentions.map((mention: SavedMention) => (
        <MentionTag key={mention.user_id} mention={mention} />
      ))}
    </ChipRow>
  )
}

export function GlobalMentionAddEditMode() {
  const label = useTranslate({ id: 'mention_teammate', defaultText: 'Mention a teammate' })
  const { mentions, resetMentions } = useGlobalMentionHashtagContext()
  // A room set in the edit goes before the saved one; with neither, the search gets undefined.
  const roomId = usePostContextState(({ saved, state }) => state.roomId ?? saved?.room?.id)
  return (
    <AsyncSearchAutoComplete
      label={label}
      type={SearchEntityType.user}
      roomId={roomId}
      multiple
      value={mentions}
      onStateChange={resetMentions}
    />
  )
}

/** The members whom the post as a whole names. */
export function GlobalMention() {
  const isRead = usePostContextState(({ mode }) => mode === ModeTypes.view)
  return isRead ? <GlobalMentionViewMode /> : <GlobalMentionAddEditMode />
}
