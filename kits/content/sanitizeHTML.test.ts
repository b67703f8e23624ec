/*
 * Runs stored HTML through the three ways it is cleaned and compares the text that comes out. Two
 * of them are for showing, `sanitizeHTML` as a string and `asText` by way of the tree, and
 * `sanitizeForEditing` is for the editor. Rows that all three must pass loop over them, and tests
 * where showing and editing differ call them apart. `looksOutside`, `isHarmless` and `stripTags`
 * are also asked directly, because the results for showing rest on their answers. The expected
 * strings are what a parser writes back, so a DOM is needed.
 */
import { expect, it } from 'vitest'
import { looksOutside } from './confineStyles'
import { isHarmless } from './isHarmless'
import { sanitizeForEditing, sanitizeHTML, sanitizeToTree } from './sanitizeHTML'
import { stripTags } from './stripTags'

/**
 * The tree is moved into a box so that it can be compared as a string like the other two results.
 * For markup that `isHarmless` accepts it comes from a plain template, so the shared tables test
 * that shortcut too.
 */
const asText = (html: string) => {
  const box = document.createElement('div')
  box.append(sanitizeToTree(html)!)
  return box.innerHTML
}

// A third entry is the pattern that must be gone, for rows where the default one would miss the
// point. The frame that asks for the camera may stay, for instance, and only its `allow` has to
// go.
it.each([
  ['a script', '<script>evil()</script>'],
  ['an event', '<b onclick="evil()">x</b>'],
  ['an event in other letters', '<img src=x ONERROR=evil()>'],
  ['an event after a slash', '<img/src="x"/onerror=evil()>'],
  ['a script as a link', '<a href="javascript:evil()">x</a>'],
  ['a script as a link, hidden by blanks', '<a href=" java\nscript:evil()">x</a>'],
  ['a script as a link, by references', '<a href="&#106;avascript&colon;evil()">x</a>'],
  ['a page as a link', '<a href="data:text/html,<script>evil()</script>">x</a>'],
  ['an older script as a link', '<a href="vbscript:evil()">x</a>'],
  ['a frame of stored text', '<iframe srcdoc="<script>evil()</script>"></iframe>'],
  ['a frame of a script', '<iframe src="javascript:evil()"></iframe>'],
  ['a frame that leads nowhere', '<iframe src="https:"></iframe>', /iframe/],
  ['a frame that may use the camera', '<iframe src="https://a.example" allow="camera"></iframe>', /camera/],
  ['a drawing with a script', '<svg><script>evil()</script><g onload="evil()"></g></svg>'],
  ['a drawing that changes a link', '<svg><a><animate attributeName="href" values="javascript:evil()"/>x</a></svg>'],
  ['a page in a drawing', '<svg><foreignObject><iframe src="https://a.example" onload="evil()"></foreignObject></svg>'],
  ['other addresses for the page', '<base href="https://evil.example">'],
  ['another page', '<meta http-equiv="refresh" content="0;url=https://evil.example">'],
  ['a style sheet from elsewhere', '<link rel="stylesheet" href="https://evil.example/x.css">'],
  ['a plug-in', '<object data="https://evil.example/x.swf"></object><embed src="https://evil.example/x.swf">'],
  ['a button that sends a form elsewhere', '<button form="login" formaction="https://evil.example">x</button>'],
  [
    'what opens over the page',
    '<button popovertarget="a" interestfor="a">x</button><button command="show-modal" commandfor="a">y</button><p id="a" popover>z</p>',
    /popover|interest|command/,
  ],
  ['a shell that is none', '<p id="nativeShell">evil</p>', /id=/],
  ["a frame that stands for a course's window", '<iframe src="/1" name="BRV_scormWindow7"></iframe>', /name=/],
  [
    'a text that is read in two ways',
    '<math><mtext><table><mglyph><style><!--</style><img title="--&gt;&lt;img src=1 onerror=evil()&gt;">',
    /<img[^>]*onerror/,
  ],
  ['another one', '<svg></p><style><a id="</style><img src=1 onerror=evil()>">', /<img[^>]*onerror/],
])('%s survives neither reading nor editing', (_, html, trace = /evil(?!<\/p>)|srcdoc/i) => {
  for (const clean of [sanitizeHTML, asText, sanitizeForEditing]) expect(clean(html)).not.toMatch(trace)
})

// Compared sign by sign, blanks and order of attributes included. A row must therefore be written
// as the browser would write it back, with `style` ending in a semicolon and each tag closed.
it.each([
  '<p class="fr-text-gray" style="color: rgb(1, 2, 3);">text</p>',
  '<table border="0" class="fr-alternate-rows"><tbody><tr><td colspan="2">cell</td></tr></tbody></table>',
  '<img src="INLINE_IMAGE:12" class="fr-dii" style="width: 300px;">',
  '<img src="data:image/png;base64,AAAA"><img src="blob:https://acme.example/1">',
  '<a href="/rooms/5">room</a><a href="webcal://acme.example/calendar">dates</a><a href="file:///plan.pdf">plan</a>',
  '<span class="fr-deletable fr-tribute">\n\t\t\t@ada\n\t\t</span>&nbsp;',
  '<svg viewBox="0 0 10 10"><path d="M0 0h10"></path></svg>',
])('%s is kept as it is', (html) => {
  for (const clean of [sanitizeHTML, asText, sanitizeForEditing]) expect(clean(html)).toBe(html)
})

it('leaves to the editor what readers go without', () => {
  const html =
    '<style>p { color: red }</style><!-- poll --><form action="https://poll.example"><p custom="1">x</p></form>'
  expect(sanitizeForEditing(html)).toBe(html)
  expect(sanitizeHTML(html)).toBe('<style>@scope{p { color: red; }}</style><p>x</p>')
})

// True wherever a part of the selector tests `html`, even deep inside `:is`, `:not` or
// `:nth-child(… of …)`. By `:has([value^="a"])` such a rule would depend on fields elsewhere on
// the page. The first three rows stay within the text, `&` and `:scope` included.
it.each([
  ['p > b:not(.a, .b), :scope > p:nth-child(2n + 1)', false],
  ['&:hover', false],
  ['p:has(> b + i) [title="a & b"]', false],
  ['html:has([value^="a"]) :scope', true],
  ['html:has([value^="a"]) &', true],
  ['html:has([value^="a"]):has(&) p', true],
  ['p:is(html:has([value^="a"]) *)', true],
  ['p:not(html:not(:has([value^="a"])) *)', true],
  ['p:nth-child(1 of html:has([value^="a"]) *)', true],
  ['p:is(:is(html:has([value^="a"])) p)', true],
  ['p:not(:not(:is(html:has([value^="a"])) p))', true],
  [':is(html:has([value^="a"])) &', true],
])('the selector %s asks for what stands outside its text: %s', (selector, expected) => {
  expect(looksOutside(selector)).toBe(expected)
})

/**
 * 1500 opening braces, none of them closed. Two sheets with one portion each must fare like one
 * sheet with both, so what counts is the sum over the sheets of a text.
 */
const manySigns = 'p{'.repeat(1500)
it.each([
  ['one sheet', `<style>${manySigns.repeat(2)}</style><p>x</p>`],
  ['several sheets', `<style>${manySigns}</style><p>x</p><style>${manySigns}</style>`],
  ['a sheet that nothing shows', `<template><style>${manySigns.repeat(2)}</style></template><p>x</p>`],
  ['an attribute', `<p style="${'top:calc(1px);'.repeat(2001)}">x</p>`],
  ['an attribute in references', `<p style="${'top:calc&lpar;1px);'.repeat(2001)}">x</p>`],
  ['a sheet after a column', `<col><style>${manySigns.repeat(2)}</style><p>x</p>`],
])('shows only the words where no browser could read the styles of %s, and stores all', (_, html) => {
  // The `style` attribute goes as well as the sheets, while the paragraph and its word remain.
  expect(asText(html)).toBe('<p>x</p>')
  expect(stripTags(html)).toBe('x')
  // The editor's way doesn't drop heavy styles, so they must still be there. Only the word `calc`
  // is looked for, since `&lpar;` comes back as a plain bracket.
  expect(sanitizeForEditing(html)).toContain(html.includes('calc') ? 'calc' : manySigns)
})

// The counterpart to the table above: 1000 braces and 1000 brackets in one sheet, 2000 together,
// still pass, whereas 2001 brackets in one attribute don't. The brackets of the many small
// attributes and of the words `(x)` must not be added to them.
it('keeps the styles of a long text', () => {
  const html = `<style>${'i { top: calc(1px) }'.repeat(1000)}</style>${'<b style="color: rgb(1, 2, 3);">(x)</b>'.repeat(1000)}`
  expect(asText(html)).toContain('i { top: calc(1px); }'.repeat(1000))
  expect(asText(html)).toContain('<b style="color: rgb(1, 2, 3);">(x)</b>'.repeat(1000))
})

// Three levels of single selectors keep their declaration and a fourth loses it. A list multiplies
// what lies below it: at the outermost of three levels it costs the declaration, at the innermost
// it doesn't.
it.each([
  ['.a { .b { .c { color: red } } }', true],
  ['.a, .b { .c { color: red } }', true],
  ['.a { .b { .c, .d { color: red } } }', true],
  ['.a { .b, .c { &:hover { top: 0 } color: red } }', true],
  ['.a, .b { .c { .d { color: red } } }', false],
  ['.a { @media print { :is(.b, .c) { .d { color: red } } } }', false],
  ['.a { .b { .c { .d { color: red } } } }', false],
])('of the rules in %s the innermost holds: %s', (sheet, expected) => {
  expect(sanitizeHTML(`<style>${sheet}</style>`).includes('color: red')).toBe(expected)
})

// The picker rule must go both nested and on its own, without taking along the `color` of the rule
// around it.
it('leaves the lists of selects as browsers draw them', () => {
  const html = '<style>select { color: red; &::picker(select) { inset: 0 } } ::picker(select) { inset: 0 }</style>'
  expect(sanitizeHTML(html)).toMatch(/color: red/)
  expect(sanitizeHTML(html)).not.toMatch(/picker/)
})

it('keeps titles off the page', () => {
  expect(sanitizeHTML('<title>Signed out</title><p>x</p>')).toBe('<p>x</p>')
})

/**
 * The difference that matters is `allow-same-origin`: a page from the client's own host that had
 * it together with `allow-scripts` could lift its own sandbox.
 */
const least = 'allow-scripts allow-forms allow-popups'
const most = `${least} allow-popups-to-escape-sandbox allow-presentation allow-same-origin allow-orientation-lock allow-storage-access-by-user-activation`
// A `sandbox` that the text brings along can only narrow the rights. Of `allow-top-navigation
// Allow-Scripts` just `allow-scripts` is left, in small letters.
it.each([
  ['src="https://video.example/1" width="640" allowfullscreen=""', most],
  ['src="https://a.example/plan.PDF?a=1"', most],
  ['src="https://a.example/1" sandbox="allow-top-navigation Allow-Scripts"', 'allow-scripts'],
  // uploaded pages
  ['src="/cdn/uploads/1.html"', least],
  ['src="/cdn/uploads/1.pdf"', least],
])('a frame with %s may only %s, and is stored as it was', (attributes, rights) => {
  const html = `<iframe ${attributes}></iframe>`
  // `loading` directly follows `sandbox` because the hook that sets it is added after
  // `confineFrame`. Swapping the two hooks breaks this string.
  for (const clean of [sanitizeHTML, asText]) expect(clean(html)).toContain(` sandbox="${rights}" loading="lazy"`)
  expect(sanitizeForEditing(html)).toBe(html)
})

// Before any body content, a parser takes a frameset in place of the body and drops the words in
// it. Blanks or an explicit head at the start don't prevent that.
it.each(['', ' ', '<html><head></head>'])('keeps the words of a text that begins with %j and a frameset', (start) => {
  const html = `${start}<frameset rows="*"><frame src="https://a.example">First <b>words</b></frameset>`
  for (const clean of [sanitizeHTML, asText, sanitizeForEditing]) expect(clean(html).trim()).toBe('First <b>words</b>')
  expect(stripTags(html)).toBe('First words')
})

it('has new windows know nothing of the client', () => {
  expect(sanitizeHTML('<a href="https://a.example" target="x">a</a>')).toContain('rel="noopener"')
})

// False only means that the text takes the longer way through the purifier, so plain things like a
// comment may be refused. A wrong true would put the markup into the tree unchecked.
it.each([
  ['<p class="a" style="color: red">5 > 3 &lt; 8 <b>x</b><br></p>', true],
  ['<a href="https://a.example/?b=1&amp;c" target="_blank">a</a><img src="/a.png" width="10">', true],
  ['<p onclick="evil()">a</p>', false],
  ['<a href="javascript:evil()">a</a>', false],
  ['<a href="&#106;avascript:evil()">a</a>', false],
  ['<p class="a"onclick="evil()">a</p>', false],
  ['<p class="a" onclick=evil()>a</p>', false],
  ['<p class=\'"\' title="x">a</p>', false],
  ['<p id="nativeShell">a</p>', false],
  ['<style>p{}</style>', false],
  ['<b <i>a</i>', false],
  ['<!-- a -->', false],
  ['<pre-view>a</pre-view>', false],
])('%s needs no purifier: %s', (html, expected) => {
  expect(isHarmless(html)).toBe(expected)
})
