/*
 * Runs the provider and its hook on a small store with the post's own reducer, so that edits are
 * read and written as in a post. `open` builds the post from saved texts and files. Of what it
 * returns, `visible` gives the files that the context hands out, and `content` what was written
 * since, files that no text shows included.
 */
import { act, renderHook } from '@testing-library/react'
import { createStore } from 'kits/react-tools/createStore'
import type { ReactNode } from 'react'
import { expect, test } from 'vitest'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { PostContext } from '../PostContext/PostContext'
import type { PostContextState } from '../PostContext/PostContextState'
import { ActionTypes, DEFAULT_INITIAL_STATE, reducer } from '../PostContext/reducer'
import { GlobalAttachmentsContextProvider, useGlobalAttachmentContext } from './GlobalAttachmentsContext'

const file = (id: number, inline = false) => ({ id, inline, url: `/cdn/${id}.png?a&b` }) as Attachment
const image = (id: number) => `<img class="fr-dii" src="INLINE_IMAGE:${id}">`

function open(form: Record<string, unknown>, attachments: Attachment[]) {
  const entries = Object.fromEntries(Object.entries(form).map(([name, value]) => [name, { value }]))
  const store = createStore({
    state: DEFAULT_INITIAL_STATE,
    saved: { content: { form: entries, attachments } },
    dispatch: (action) => store.set({ state: reducer(store.get().state, action) }),
  } as PostContextState)
  const wrapper = ({ children }: { children: ReactNode }) => (
    <PostContext value={store}>
      <GlobalAttachmentsContextProvider>{children}</GlobalAttachmentsContextProvider>
    </PostContext>
  )
  const { result } = renderHook(() => useGlobalAttachmentContext()!, { wrapper })
  type Handlers = typeof result.current
  return {
    visible: () => result.current.allAttachments.map(({ id }) => id),
    run: (work: (handlers: Handlers) => void) => act(() => work(result.current)),
    write: (name: string, value: string) =>
      act(() => {
        // Told first, since the provider finds the images that went by comparing with the text the
        // post still holds. After the dispatch both would be the same, and none would seem gone.
        result.current.onTextareaChange(value, name)
        store.get().dispatch({ type: ActionTypes.updateForm, formUpdates: { [name]: { value } } })
      }),
    content: () => store.get().state.content,
  }
}

test('images are among the files while a text shows them, and undoing brings them back', () => {
  // 1 and 12 begin alike, so an id that was matched by its beginning only would be noticed;
  // `count` is no text and is passed over.
  const post = open({ body: `<p>${image(1)}${image(12)}</p>`, count: 3 }, [file(5), file(1, true), file(12, true)])
  expect(post.visible()).toEqual([5, 1, 12])
  expect(post.content()).toEqual({})

  post.write('body', `<p>${image(12)}</p>`)
  expect(post.content().attachments?.map(({ id }) => id)).toEqual([5, 12])
  post.write('body', `<p>${image(1)}${image(12)}</p>`)
  // What comes back is put at the end, hence 1 behind 12.
  expect(post.visible()).toEqual([5, 12, 1])

  post.run(({ onInlineImageInsert }) => onInlineImageInsert(file(7)))
  // File 7 stands in no text yet and so isn't in `allAttachments`. `onChange` has to keep it all
  // the same, or the text written next would show an image without its file.
  post.run(({ onChange, allAttachments }) => onChange(allAttachments.filter(({ id }) => id !== 5))) // before the text is reported
  post.write('body', image(7))
  expect(post.visible()).toEqual([7])
})

test('an image that is taken out of the list leaves all texts, and these alone are changed', () => {
  const post = open({ body: `${image(1)}a${image(1)}${image(12)}`, note: `b${image(1)}`, other: 'c' }, [
    file(1, true),
    file(12, true),
  ])
  post.run(({ onRemoveFile }) => onRemoveFile(1))
  // `other` never held the image, so it gets no entry.
  expect(post.content().form).toEqual({ body: { value: `a${image(12)}` }, note: { value: 'b' } })
  expect(post.visible()).toEqual([12])
})

test('what another text or the list itself still shows stays', () => {
  const post = open({ body: `${image(1)}${image(2)}`, note: image(1) }, [file(1, true), file(2)])
  // Image 1 still stands in `note`, and file 2 isn't inline, so neither goes.
  post.write('body', '')
  expect(post.visible()).toEqual([1, 2])
  post.write('note', '')
  expect(post.content().attachments?.map(({ id }) => id)).toEqual([2])
})
