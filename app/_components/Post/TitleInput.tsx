/*
 * Edits the title with a short delay between typing and the post store. Typed text is held
 * locally, dispatched after 300 ms or when the field loses focus, and then dropped, so that the
 * input shows the store's title again.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import { Input } from 'kits/form-controls/Input'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { useState } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { useForm } from '~/graphql/hooks/forms/query/useForm'
import { usePostContextState, usePostContextStore } from './PostContext/PostContext'
import type { PostContextState } from './PostContext/PostContextState'
import { ActionTypes } from './PostContext/reducer'
import { ValidationWrapper } from './ValidationWrapper'

/**
 * An edited title wins even when it is empty, since ?? passes over null and undefined alone.
 * Clearing the input therefore doesn't bring the saved title back.
 */
const getTitle = ({ state, saved }: PostContextState) =>
  state.content.title ?? decodeReferences(saved?.content?.title ?? '')

/** The title of the post, which follows while typing goes on. */
export function TitleInput({ formId }: { formId: number }) {
  const { data: form } = useForm({ formId })
  const label = useTranslate({ id: 'title', defaultText: 'Title' })
  const post = usePostContextStore()
  const title = usePostContextState(getTitle)
  /** What the post doesn't know yet. */
  const [typed, setTyped] = useState<string>()
  // Resetting to undefined, not to an empty text, is what hands the input back to the store's
  // title.
  const report = useDebounce((next: string) => {
    post.get().dispatch({ type: ActionTypes.updateContent, contentUpdates: { title: next } })
    setTyped(undefined)
  }, 300)

  // Has to stay below the hooks, because returning before them would change how many of them run
  // between renders.
  if (!form) return null
  const handleChange = (next: string) => {
    setTyped(next)
    report(next)
  }
  return (
    <ValidationWrapper inputName="title">
      <Input
        label={form.options?.titleLabel || label}
        required
        value={typed ?? title}
        spellCheck
        onChange={({ target }) => handleChange(target.value)}
        onBlur={report.flush}
      />
    </ValidationWrapper>
  )
}
