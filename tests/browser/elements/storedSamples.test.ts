/*
 * Puts samples of stored HTML into the editor, one after another, and checks what comes back on
 * saving. With a letter typed into a sample, the rest must match what a browser's parser makes of
 * the stored text; without typing, the text must return letter for letter. The samples hold
 * numbers and colours drawn anew in each run around one shared word, which tells the test where to
 * put the caret. The round trip is the same for all: store, reload, edit, save, and read the
 * server's copy.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { drawMember, rememberMember } from '../member'
import { forgiveProblems, test } from '../test'

/**
 * Builds a mention or tag with line breaks and tabs inside, one tab more before the text than
 * before the closing tag: with tabs at 12, that is 13 and 12. Such blanks don't show on the page,
 * but must survive the editor.
 */
const chip = (text: string, tabs: number) =>
  `<span class="fr-deletable fr-tribute">\n${'\t'.repeat(tabs + 1)}${text}\n${'\t'.repeat(tabs)}</span>&nbsp;`

/** Texts in the forms that years of writing have left, by what they hold. Each has the word that is typed into. */
const drawSamples = (word: string, random: () => number): Record<string, string> => {
  // Gives a whole number from 1 to most: a draw of 0.5 with 900 gives 451. Zero can't occur.
  const number = (most = 900) => Math.floor(random() * most) + 1
  const color = () => `rgb(${number(255)}, ${number(255)}, ${number(255)})`
  const frame = `<iframe width="${number()}" height="${number()}" src="https://video.example/embed/${number()}?a=1&amp;b=2" frameborder="0" allowfullscreen=""></iframe>`
  return {
    'a mention': `<p>${word} for ${chip(`@anna.${number()}`, 12)}</p>`,
    'a tag': `<p>${chip(`#sea${number()}`, 11)}${word}</p>`,
    'an emoji and half a blank': `<p>${word} <span class="fr-deletable">😀</span>&nbsp</p>`,
    'a block of code': `<p>${word}</p><pre class="fr-deletable fr-tribute"><code>if (a &lt; ${number()}) {\n\n\treturn "b"\n}</code></pre>`,
    'coloured code': `<pre><code><span class="hljs-keyword">const</span> ${word} = ${number()}<br>b</code></pre>`,
    'an image of its own line': `<p>${word}<img src="INLINE_IMAGE:${number()}" style="width: ${number()}px;" class="fr-fic fr-dib fr-fil"></p>`,
    'an image in the line': `<p><img class="fr-dii fr-fir" src="INLINE_IMAGE:${number()}" style="width: ${number(100)}%; height: auto;" alt="A &amp; B" data-id="3">${word}</p>`,
    'an image in the text itself': `<p>${word}<img src="data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==" class="fr-dii"></p>`,
    'a captioned image': `<p><span class="fr-img-caption fr-fic fr-dib" style="width: ${number()}px;"><span class="fr-img-wrap"><img src="/icon.png"><span class="fr-inner">${word}</span></span></span></p>`,
    'a video': `<p><span class="fr-video fr-deletable fr-fvc fr-dvb fr-draggable" contenteditable="false" draggable="true">${frame}</span>${word}</p>`,
    'media without a box': `<p>${word}</p><video controls="" width="${number()}" src="/a.mp4"></video>${frame}<audio controls="" src="/a.mp3"></audio><p>b</p>`,
    'a table': `<table border="0" cellpadding="4" style="width: 100%;" class="fr-alternate-rows"><tbody><tr><td style="background-color: ${color()}; width: ${number(100)}%;">${word}</td><td colspan="2" rowspan="2" class="fr-highlighted">b</td></tr><tr><td><br></td></tr><tr><td>1</td><td></td><td>3</td></tr></tbody></table>`,
    'parts of a table': `<table><caption>a</caption><colgroup><col style="width: ${number(90)}%;"><col></colgroup><thead><tr><th scope="col">${word}</th><th>b</th></tr></thead><tbody><tr><td>1</td><td>2</td></tr></tbody><tfoot><tr><td colspan="2">3</td></tr></tfoot></table>`,
    'nested lists': `<ol start="${number()}" style="list-style-type: lower-alpha;"><li>a<ul><li>${word}</li><li>c<ol><li>d</li></ol></li></ul></li><li value="9">e</li></ol><ul><li>f</li><ul><li>in the wrong place</li></ul></ul>`,
    'old tags': `<center>a</center><p><font color="#${number()}" size="5" face="Arial">${word}</font> <b>b</b> <i>i</i> <big>c</big> <tt>d</tt> <strike>e</strike></p>`,
    'a cleaned paste': `<div class="pasted-cleaned"><p style="margin-left: ${number()}px;"><strong>a</strong></p><div>${word}</div></div><p>b</p>`,
    links: `<p><a href="/posts/${number()}?x=1#y" class="fr-strong fr-primary" target="_blank" rel="noopener noreferrer">${word}</a> <a href="file://server/a b.pdf">b</a> <a href="webcal://cal.example/a.ics">c</a> <a href="larkmoor://open?team=1">d</a> <a href="mailto:a@b.example?subject=x%20y">e</a> <a href="tel:+${number()}">f</a><a id="anchor" name="anchor"></a></p>`,
    lines: `<p>${word}</p><hr><hr class="fr-x" style="border-top: ${number(9)}px solid red;"><p>b</p>`,
    'a style sheet': `<style>.mine { color: ${color()}; } body { display: none !important; }</style><p class="mine">${word}</p>`,
    'ids, titles and languages': `<h1 id="top${number()}">${word}</h1><h2 data-x="1" title="a &quot;b&quot;">b</h2><p lang="fr" dir="ltr">c</p>`,
    'empty paragraphs': `<p>${word}</p><p><br></p><p></p><p>&nbsp;</p><div><br></div><p>b</p>`,
    'nested quotes': `<blockquote>a<blockquote>b<blockquote><p>${word}</p></blockquote></blockquote></blockquote>`,
    'two directions': `<p dir="rtl" style="text-align: right;">שלום <b>עולם</b> ${number()}</p><p>\u200fمرحبا ${word}</p>`,
    'blanks of all kinds': `<p>a&nbsp;&nbsp;b &nbsp;c&nbsp;</p>\n<p>  two  blanks \n</p>\n\n<p>\u2003${word}\u200b\u00ad</p>`,
    'nested looks': `<p><b><i><u><span style="font-size: ${number(40)}px;"><span style="color: ${color()};">${word}</span></span></u></i></b><span></span><b></b></p>`,
    'quotes in a style': `<p style="font-family: &quot;Open Sans&quot;, sans-serif; text-align: justify;">${word}</p>`,
    'a form': `<form action="https://elsewhere.example"><input type="text" name="a" value="${number()}"><button type="submit">Go</button><select><option selected="">1</option></select></form><p>${word}</p>`,
    'parts to open, terms and sections': `<details open=""><summary>a</summary><p>${word}</p></details><dl><dt>a</dt><dd>b</dd></dl><section class="a"><article><header>b</header><div><div>c</div></div></article></section>`,
    'line breaks': `<p>a<br>${word}<br><br>c<br></p><address>d</address>`,
    'small marks': `<p><abbr title="x">${word}</abbr><wbr><q cite="z">q</q><time datetime="2020-01-01">t</time><sup>1</sup><sub>2</sub><ins>3</ins><del>4</del><mark>5</mark><kbd>6</kbd></p>`,
    'text outside paragraphs': `${word} with <b>bold</b><p>b</p>c<br>d<div>e</div>f`,
  }
}

/** Where bare text is, a paragraph grows around it. Nothing else may change. */
const withParagraphs = (html: string) =>
  html.replace(
    /^(\w+ with <b>bold<\/b>)<p>b<\/p>c<br>d<div>e<\/div>f$/,
    '<p>$1</p><p>b</p><p>c<br>d</p><div>e</div><p>f</p>',
  )

/**
 * Stores the text directly with the tenant, has the page fetch it by Reload, and returns the
 * textbox once it is visible. The workbench must be showing its reading view, since the Edit
 * button is pressed there.
 */
async function openEditor(page: Page, { data }: Tenant, html: string) {
  data.workbenchText.body = html
  await page.getByRole('button', { name: 'Reload' }).click()
  await page.getByRole('button', { name: 'Edit', exact: true }).click()
  const text = page.getByRole('textbox', { name: 'Text' })
  await text.waitFor()
  return text
}
async function save(page: Page, { data }: Tenant) {
  await page.getByRole('button', { name: 'Save' }).click()
  // The Edit button comes back when the editor has closed; the server's copy is read after that.
  await page.getByRole('button', { name: 'Edit', exact: true }).waitFor()
  return data.workbenchText.body
}
/** Puts the caret so many letters into the first place that has these words. */
const placeCaret = (page: Page, words: string, letters: number) =>
  page.getByRole('textbox', { name: 'Text' }).evaluate(
    (area, [words, letters]) => {
      // Goes through the text nodes alone, in document order, so words that also stand in an
      // attribute or a tag are not taken for a place to type. Words split across two nodes are not
      // found.
      const texts = document.createTreeWalker(area, NodeFilter.SHOW_TEXT)
      while (texts.nextNode()) {
        const at = (texts.currentNode as Text).data.indexOf(words)
        if (at < 0) continue
        ;(area as HTMLElement).focus()
        // With "reef" at offset 6 of its node and 2 letters, the caret lands at 8, between "re"
        // and "ef".
        getSelection()!.collapse(texts.currentNode, at + letters)
        return
      }
      // Without this, the keys that follow would go wherever the caret happened to be. The message
      // shows what the editor has made of the text.
      throw new Error(`No "${words}" in ${area.innerHTML}`)
    },
    [words, letters] as const,
  )

test('an old text keeps all that its member did not change', { timeout: 120_000 }, async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  // what the texts point to isn't there
  await page.route(
    ({ hostname }) => hostname.endsWith('.example'),
    (route) => route.fulfill({ body: '' }),
  )
  // The member has to be known to the page before the workbench is opened.
  await rememberMember(page, tenant, drawMember(tenant, random))
  await page.goto('/workbench/richtext')

  // In base 36 the word consists of letters and digits, which the pattern in withParagraphs relies
  // on.
  const word = `reef${Math.floor(random() * 1e6).toString(36)}`
  const samples = drawSamples(word, random)
  for (const [name, stored] of Object.entries(samples)) {
    await openEditor(page, tenant, stored)
    await placeCaret(page, word, 2)
    // Two letters go in and one comes out again, so both typing and deleting are tried, and a
    // single Ż is left. It occurs in none of the samples, so it can be taken out again before
    // comparing.
    await page.keyboard.type('ŻŻ')
    await page.keyboard.press('Backspace')
    const saved = await save(page, tenant)
    // Soft expectations let the remaining samples run when one of them differs.
    expect.soft(saved, name).toContain('reŻef')
    // Typing has the text written out anew, so it is compared with what the browser's own parser
    // makes of the stored one. Half a blank, "&nbsp", for instance becomes "&nbsp;" there.
    const asRead = await page.evaluate(
      (html) => new DOMParser().parseFromString(`<body>${html}`, 'text/html').body.innerHTML,
      withParagraphs(stored),
    )
    expect.soft(saved.replace('Ż', ''), name).toBe(asRead)
  }

  // Untouched, all of them come back as they were: to the letter, also where a browser would write them otherwise.
  const all = Object.values(samples).join('')
  const text = await openEditor(page, tenant, all)
  // The click puts the caret into the text without changing anything.
  await text.getByText(word).first().click()
  // Waits in case something in the editor alters the text a little later.
  await page.waitForTimeout(1000)
  // Compared with the stored text itself, not with a parsed form of it, since nothing was changed.
  expect(await save(page, tenant)).toBe(all)

  // Browsers drop blanks beside the place where somebody types.
  for (const mention of [chip('@anna', 12), '<span class="fr-deletable fr-tribute">\n\t@anna\n</span>&nbsp;']) {
    await openEditor(page, tenant, `<p>Ask ${mention}</p>`)
    // Four letters in is behind the blank, right before the mention.
    await placeCaret(page, 'Ask ', 4)
    await page.keyboard.type('our ')
    // The blank typed last stands at the edge of the mention and is kept as "&nbsp;"; the one
    // before "our" stays an ordinary blank, and the blanks inside the mention are untouched.
    expect(await save(page, tenant)).toBe(`<p>Ask our&nbsp;${mention}</p>`)
  }
  // Images and media that the samples name fail to load, which is no fault of the editor.
  forgiveProblems(problems, /^Failed to load resource/)
})
