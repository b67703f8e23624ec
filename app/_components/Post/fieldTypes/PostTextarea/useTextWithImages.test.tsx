/*
 * Tests the hook within the real provider of uploads, with only `uploadFile` mocked. The field is
 * taken away and brought back while the provider stays, as its list of uploads is what keeps the
 * text alive. Answers are given by hand through `requests`.
 */
import { act, render } from '@testing-library/react'
import { showLocalFile } from 'kits/editor/localFiles'
import { expect, test, vi } from 'vitest'
import {
  InFlightAttachmentsContextProvider,
  useInFlightAttachments,
} from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import * as uploads from '~/_helpers/uploadFile'
import { useTextWithImages } from './useTextWithImages'

type End = (answer: object) => void
/**
 * In the order the uploads began: 0 belongs to `a`, 1 to `b`.
 */
const requests: End[] = []

/**
 * Outside the component, so that it outlasts the field as an owner's value does.
 */
const stored = { value: '' }
const nothing = () => {}

function Field({ onDraw }: { onDraw: (field: ReturnType<typeof useTextWithImages>) => void }) {
  const field = useTextWithImages({
    name: 'body',
    value: stored.value,
    savedAttachments: [],
    onChange(html) {
      stored.value = html
    },
    onImageInsert: nothing,
    onImageRemove: nothing,
    isStillWanted: (html) => html === stored.value,
  })
  onDraw(field)
  return null
}
const Pending = () => String(useInFlightAttachments().hasPendingFileUploads)

test('a field that goes and comes back while its images upload goes on with them; failed ones hold up nobody', async () => {
  let count = 0
  vi.spyOn(uploads, 'uploadFile').mockImplementation(() => new Promise((end) => requests.push(end)))
  URL.createObjectURL = () => `blob:${++count}`
  let field!: ReturnType<typeof useTextWithImages>
  const draw = (isShown: boolean) => (
    <InFlightAttachmentsContextProvider mode="add">
      {isShown && <Field onDraw={(drawn) => (field = drawn)} />}
      <Pending />
    </InFlightAttachmentsContextProvider>
  )
  const { rerender, container } = render(draw(true))
  const [a, b] = [1, 2].map(() => showLocalFile(new File(['x'], 'a.png')))
  const html = `a<img src="${a}"><img src="${b}">b`
  act(() => {
    field.text.addImages([a!, b!])
    field.text.report(html)
  })
  rerender(draw(false))
  // Both images are still local, so the stored text lacks them.
  expect(stored.value).toBe('ab')

  rerender(draw(true))
  // The new field got only 'ab', yet shows both images: it found the old text through a pending
  // item with the same field name, whose last told text is 'ab'.
  expect(field.shown).toBe(html)
  await act(async () => requests[0]!({ attachment: { id: 7, url: '/7.png' } }))
  expect(stored.value).toBe('a<img src="INLINE_IMAGE:7">b')
  expect(field.shown).toBe(`a<img src="/7.png"><img src="${b}">b`)

  // The upload of `b` goes on without a field and still counts as pending.
  rerender(draw(false))
  expect(container.textContent).toBe('true')
  // An answer without an attachment makes the upload fail. With no field left to retry it, the
  // hook's cleanup has subscribed to drop it, so nothing is pending any more.
  await act(async () => requests[1]!({}))
  expect(container.textContent).toBe('false')
  // Coming back started no upload again.
  expect(requests).toHaveLength(2)
})
