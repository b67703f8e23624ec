/*
 * Shows a digest in the workbench's preview frame and measures it from within the page. The first
 * post gets a title, a link and a picture before the workbench opens, as the mail is made from
 * them. At the end, a script for the mail designer is loaded into the page.
 */
import { expect } from 'vitest'
import { test } from '../test'
import { openWorkbench } from '../workbench'

test('a digest shows as its readers will see it, and its links lead out', async ({
  page,
  context,
  look,
  pluginPages,
  server: { tenant },
}) => {
  const [post] = tenant.data.posts
  const address = `${pluginPages.origin}/plugin-pages/tasks`
  // The title is kept as HTML, so the reader has to see a plain `&` and not its written-out form.
  post!.content.title = `${look.name} &amp; crew`
  post!.content.form.body!.value = `<p>News of <a href="${address}">the harbour</a></p>
    <p style="text-align: right"><img class="fr-dib fr-fir" src="INLINE_IMAGE:1" style="width: 200px"></p>`
  await openWorkbench(page, tenant, 'mails')

  const frame = page.getByTitle('Preview')
  const mail = frame.contentFrame()
  await mail.getByText(`${look.name} & crew`).waitFor()
  await mail.getByText('End of the posts').waitFor()
  // The frame is whole if its document needs no scrolling inside it. The gap is what lies between
  // the right edges of the picture and its post: a picture from 400 to 600 in a post that ends at
  // 600 leaves 0.
  const seen = () =>
    frame.evaluate((element: HTMLIFrameElement) => {
      const { documentElement, images } = element.contentDocument!
      const picture = images[images.length - 1]!
      const { right, width } = picture.getBoundingClientRect()
      const post = picture.closest('.fr-view')!.getBoundingClientRect()
      return {
        isWhole: documentElement.scrollHeight <= element.clientHeight,
        isLoaded: picture.naturalWidth > 0,
        width,
        gap: Math.round(post.right - right),
      }
    })
  // Polled, because the picture loads and the frame takes its height only after the text is there.
  await expect.poll(seen).toEqual({ isWhole: true, isLoaded: true, width: 200, gap: 0 })

  // The wait for the new page starts together with the click; begun afterwards, it could miss the
  // event.
  const [opened] = await Promise.all([context.waitForEvent('page'), mail.getByText('the harbour').click()])
  expect(opened.url()).toBe(address)
  // The mail is still in the frame, so the link has not replaced the preview.
  await mail.getByText('End of the posts').waitFor()

  // The designer loads this file on its own pages.
  await page.addScriptTag({ url: '/mail-tool.js' })
})
