/*
 * Tests the text store without React: `open` gives it a plain array as its list of uploads and an
 * owner made of mocks. A test picks local files, reports HTML as an editor would, and ends uploads
 * by hand in the order it wants. What the owner was told last is then compared with the stored
 * form.
 */
import { showLocalFile } from 'kits/editor/localFiles'
import { beforeEach, expect, test, vi } from 'vitest'
import type { NewFileItem } from '~/_components/Post/InFlightAttachments/createInFlightAttachments'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { createTextWithImages } from './createTextWithImages'

const image = (src: string) => `<img class="fr-dii" src="${src}">`
const stored = (id: number) => ({ id, url: `/cdn/${id}.png` }) as Attachment

/**
 * Not set back between tests, so no address comes twice.
 */
let count = 0
beforeEach(() => {
  URL.createObjectURL = () => `blob:${++count}`
  URL.revokeObjectURL = () => {}
})
const pick = () => showLocalFile(new File(['x'], 'a.png', { type: 'image/png' }))

function open(html = '') {
  const items: NewFileItem[] = []
  const uploads = {
    addPendingFileItems: (added: NewFileItem[]) => void items.push(...added),
    removePendingFileItem: (id: string) =>
      void items.splice(0, items.length, ...items.filter((item) => item.id !== id)),
  }
  const text = createTextWithImages({ uploads, html, savedAttachments: [stored(1)] })
  // `isStillWanted` gives undefined until a test sets it, which counts as no. It is asked only
  // once `end` has been called.
  const owner = { onChange: vi.fn(), onImageInsert: vi.fn(), onImageRemove: vi.fn(), isStillWanted: vi.fn() }
  const end = text.show(owner)
  // Takes the place in `items`, not an id. Finished uploads stay in the list here, so the second
  // one picked is still at 1.
  const finish = (at: number, id: number) => items[at]!.onUploaded!(stored(id))
  return { text, owner, end, items, finish, told: () => owner.onChange.mock.lastCall?.[0] }
}

test('each image is uploaded once and joins the text when it is stored', () => {
  const { text, owner, items, finish, told } = open()
  const [a, b] = [pick(), pick()]
  text.addImages([a, b, a])
  text.report(`one ${image(a)}${image(b)}${image(a)}`)
  // Neither image is stored yet, so the owner hears of the words alone.
  expect(told()).toBe('one ')
  finish(1, 8)
  text.report(`one two ${image(a)}${image(b)}${image(a)}`)
  // The second upload ended first: `b` is in the text, while both places of `a` are still left
  // out.
  expect(told()).toBe(`one two ${image('INLINE_IMAGE:8')}`)
  finish(0, 7)
  expect(told()).toBe(`one two ${image('INLINE_IMAGE:7')}${image('INLINE_IMAGE:8')}${image('INLINE_IMAGE:7')}`)
  // These are addresses of stored images, so they must start no upload: two items remain.
  text.report(`${image('/cdn/7.png')}${image('/cdn/1.png')}`) // as undoing brings them back
  expect(items).toHaveLength(2)
  expect(owner.onImageInsert).toHaveBeenCalledTimes(2)
})

test('an image taken out while it uploads needs another upload when undoing brings it back', () => {
  const { text, items } = open()
  const src = pick()
  text.addImages([src])
  text.removeImage(src)
  text.report('')
  expect(items).toEqual([])
  // `removeImage` forgot the file, so its address counts as new and is uploaded again.
  text.report(image(src))
  expect(items).toHaveLength(1)
  // Giving up keeps the file, marked as cancelled. `add` still finds it, so the same address
  // starts nothing this time.
  text.cancel(items[0]!.id)
  text.report(image(src))
  expect(items).toEqual([])
})

test("another text of the owner's keeps the images on their way, in their places where only stored ones have gone", () => {
  const { text, finish, told } = open(`a${image('INLINE_IMAGE:1')}b`)
  const src = pick()
  text.addImages([src])
  text.report(`a${image('/cdn/1.png')}b${image(src)}c`)
  // Without the stored image 1 the old text would be written as 'abc', just what the owner has
  // now. So the old text is kept less that image, and the pending one stays between b and c.
  text.take('abc')
  finish(0, 7)
  expect(told()).toBe(`ab${image('INLINE_IMAGE:7')}c`)

  const next = pick()
  text.addImages([next])
  text.report(image(next))
  // This text can't come from taking out stored images, so the pending one is put at its end in a
  // paragraph of its own.
  text.take('<p>other</p>')
  finish(1, 8)
  expect(told()).toBe(`<p>other</p><p>${image('INLINE_IMAGE:8')}</p>`)
})

test('an image that is stored after its field has gone joins the text if that is still the same', () => {
  const { text, owner, end, finish, told } = open()
  const [a, b] = [pick(), pick()]
  text.addImages([a, b])
  text.report(`a${image(a)}${image(b)}`)
  // The owner stays known after this, and can still be told of changes if it wants them.
  end()
  owner.isStillWanted.mockImplementation((html) => html === told())
  finish(0, 7)
  expect(told()).toBe(`a${image('INLINE_IMAGE:7')}`)
  // A refusal comes before the file is updated, so neither `onChange` nor `onImageInsert` is
  // called for the second image.
  owner.isStillWanted.mockReturnValue(false)
  finish(1, 8)
  expect(told()).toBe(`a${image('INLINE_IMAGE:7')}`)
  expect(owner.onImageInsert).toHaveBeenCalledTimes(1)
})
