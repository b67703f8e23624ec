/*
 * Renders nothing itself, but watches the list of clashes in the post store and opens a question
 * once there are some. The answer goes back to the store through settleClashes, and an empty list
 * asks nothing.
 */
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useEffect, useEffectEvent } from 'react'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { TheirVersion } from '~/_components/Post/TheirVersion'
import { useReplaceQuestion } from '~/_components/RecordForm/useMayReplace'
import { Translate } from '~/_translate/Translate'

const question = {
  message: (
    <Translate
      id="draft_has_two_versions"
      defaultText="The same was changed at another device, too. Which version is to stay? This is the other one:"
    />
  ),
  confirmButtonText: <Translate id="keep_this_version" defaultText="Keep the one here" />,
  cancelButtonText: <Translate id="take_other_version" defaultText="Take the other one" />,
}

/** Asks as soon as the same part of the draft has changed here and at another device. Until then nothing is saved. */
export function ClashQuestion() {
  const post = usePostContextStore()
  const clashes = usePostContextState((state) => state.clashes)
  const ask = useReplaceQuestion({ unasked: true })
  const isGone = useIsGone()
  // As an effect event it uses the values of the latest render without being a dependency, so the
  // question opens for a new `clashes` and not at every render.
  const decide = useEffectEvent(async () => {
    const details = <TheirVersion theirs={post.get().saved!} parts={[...clashes]} post={post.get()} />
    const areMineKept = await ask({ ...question, details })
    // The answer may come after this component has left the page; it is then dropped and the
    // clashes stay unsettled.
    if (!isGone.current) post.get().settleClashes(areMineKept)
  })
  useEffect(() => {
    if (clashes.length) void decide()
  }, [clashes])
  return null
}
