/*
 * Makes the handler that offers to reindex the saved post. It passes the event, the question and
 * the post's id on to the shared handler for reindexing.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import type { MouseEvent } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useHandleReindex } from '~/_helpers/hooks/useHandleReindex'
import { Translate } from '~/_translate/Translate'

/** For a right click on the post. */
export function useReindexPost() {
  const { id, title } = usePostContextState(({ saved }) => ({ id: saved?.id, title: saved?.content?.title ?? '' }))
  const { handleReindex, reindexTypes } = useHandleReindex()
  return (event: MouseEvent) => {
    // Without a saved post the event is left untouched.
    if (!id) return
    // Decoded, so that the question says "&" where the title holds "&amp;".
    const extraProps = { type: 'post', name: decodeReferences(title) }
    const question = <Translate id="reindex_individual_label" extraProps={extraProps} />
    handleReindex({ event, title: question, type: reindexTypes.post, id })
  }
}
