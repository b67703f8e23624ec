/*
 * Stores HTML code in the text of the workbench and looks at the iframe that runs it. The script
 * inside must run, yet fail to reach storage, cookies and the page around it. The frame then has
 * to take the size of its content, ignore a size claimed by another frame, and scale down content
 * that is too wide.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { test } from '../test'
import { openWorkbench } from '../workbench'

const sizeOf = (element: Locator) =>
  element.evaluate((each) => {
    const { width, height } = each.getBoundingClientRect()
    return { width: Math.round(width), height: Math.round(height) }
  })

test('HTML code runs apart from the client, and follows the width', async ({ page, random, server: { tenant } }) => {
  // The frame has to add one to a drawn number, so the right sum shows that its script ran, and
  // not just that its source was displayed.
  const drawn = Math.floor(random() * 1e6)
  const store = (body: string) => {
    tenant.data.workbenchText.body = body
  }
  store(`<p>Tides</p><htmlcode><b id="tide"></b><p>${'Rise and fall. '.repeat(60)}</p><script>
    const reach = (act) => {
      try {
        return act()
      } catch ({ name }) {
        return name
      }
    }
    const reached = [() => parent.localStorage, () => parent.document, () => localStorage, () => document.cookie]
    tide.textContent = [${drawn} + 1, ...reached.map(reach)].join(' ')
  </script></htmlcode>`)
  await page.setViewportSize({ width: 1200, height: 800 })
  await openWorkbench(page, tenant, 'richtext')
  const article = page.getByRole('article')
  const frame = article.locator('iframe')
  const tide = frame.contentFrame().locator('#tide')
  // If 41 is drawn, the text is "42" followed by SecurityError four times, once for each thing the
  // script tried to reach.
  await expect.poll(() => tide.textContent()).toBe(`${drawn + 1}${' SecurityError'.repeat(4)}`)

  // A page that fits is laid out anew.
  const fitsExactly = async () => {
    const height = await tide.evaluate(({ ownerDocument }) => ownerDocument.documentElement.offsetHeight)
    const { width } = await sizeOf(article)
    expect(await sizeOf(frame)).toEqual({ width, height })
    return height
  }
  let wide = 0
  // Expectations that fail within fitsExactly are tried again by the poll, so the frame has time
  // to settle.
  await expect.poll(async () => (wide = await fitsExactly())).toBeGreaterThan(0)
  await page.setViewportSize({ width: 400, height: 800 })
  // The repeated sentence wraps into more lines at 400 pixels, so the frame has to grow.
  await expect.poll(fitsExactly).toBeGreaterThan(wide)

  const before = await sizeOf(frame)
  await frame.evaluate(async ({ src }: HTMLIFrameElement) => {
    // The forged message bears the id of the real frame and differs just in its sender.
    const forged = { id: src.split('/').at(-1), action: 'size', width: 10, height: 5000 }
    const other = document.body.appendChild(document.createElement('iframe'))
    const heard = new Promise((done) => addEventListener('message', done, { once: true }))
    other.contentDocument!.write(`<script>parent.postMessage(${JSON.stringify(forged)}, '*')</script>`)
    await heard
    // Two frames leave time for a wrong size to be applied and laid out before the frame is
    // measured.
    await new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)))
  })
  expect(await sizeOf(frame)).toEqual(before)

  // One that doesn't fit is scaled.
  store('<htmlcode><div style="width: 2000px; height: 500px">Chart</div></htmlcode>')
  await page.getByRole('button', { name: 'Reload' }).click()
  for (const width of [400, 1000]) {
    await page.setViewportSize({ width, height: 800 })
    // The chart is 2000 by 500, four to one: where 360 pixels are available, the frame has to be
    // 90 high.
    const available = (await sizeOf(article)).width
    await expect.poll(() => sizeOf(frame)).toEqual({ width: available, height: Math.round(available / 4) })
  }
})
