/*
 * Shows a post's tags in one of two ways, chosen by its mode. For reading they come from the saved
 * post, each as a chip that leads to a search for it. Otherwise a search field edits the list that
 * the surrounding context holds, and `resetTags` puts the field's new list in place of the old
 * one.
 */
import { useHistory } from 'kits/router/AppRouter'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { getTagSearchPath } from '~/_helpers/location/searchValue'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { SearchEntityType } from '~/types/typesIndex'
import { ChipButton, ChipRow } from './ChipRow'
import { useGlobalMentionHashtagContext } from './GlobalMentionAndHashtagContext'

export function Hashtag({ tag }: { tag: string }) {
  const history = useHistory()
  return (
    <ChipButton type="button" onClick={() => history.push(getTagSearchPath(tag))}>
      # {tag}
    </ChipButton>
  )
}

function GlobalHashtagViewMode() {
  // Each tag is a plain string that also serves as its key, so no tag may be in the list twice.
  const tags = usePostContextState(({ saved }) => saved?.content?.tags)
  // Without tags the heading goes, too.
  if (!tags?.length) return null
  return (
    <ChipRow heading={<Translate id="hashtags" defaultText="Hashtags" />}>
      {tags.map((tag) => (
        <Hashtag key={tag} tag={tag} />
      ))}
    </ChipRow>
  )
}

export function GlobalHashtagAddEditMode() {
  const label = useTranslate({ id: 'hashtag_mentions', defaultText: 'Hashtags' })
  // Outside the provider the list is empty and `resetTags` does nothing.
  const { tags, resetTags } = useGlobalMentionHashtagContext()
  return (
    <AsyncSearchAutoComplete
      label={label}
      type={SearchEntityType.hashtag}
      multiple
      allowCreateOption
      value={tags}
      onStateChange={resetTags}
    />
  )
}

/** The tags of the post as a whole. */
export function GlobalHashtag() {
  const isRead = usePostContextState(({ mode }) => mode === ModeTypes.view)
  return isRead ? <GlobalHashtagViewMode /> : <GlobalHashtagAddEditMode />
}
