/*
 * Wraps a title and a piece of markup in a complete HTML page and ends the response with it. The
 * style sheet is a constant written into the page itself, so its looks need no second request; its
 * colours are custom properties that follow the light or dark mode of the browser. Both arguments
 * go into the markup as they stand, so plain text in them has to be escaped beforehand.
 */
import type { ServerResponse } from 'node:http'

/**
 * Each colour in light and in dark mode. The first button is the one to press; the others are quiet. Frames may be as
 * narrow as a phone: there the page takes all of the width.
 */
const style = `
  :root {
    color-scheme: light dark;
    --page: light-dark(#f5f2ec, #15171c);
    --card: light-dark(#fff, #20232a);
    --text: light-dark(#23262d, #e9e6e0);
    --hint: light-dark(#5e626b, #a9adb6);
    --line: light-dark(#e4dfd5, #363a44);
    --edge: light-dark(#83878f, #7d828d);
    --main: light-dark(#30508f, #a9c2f5);
    --onMain: light-dark(#fff, #15171c);
  }
  * { box-sizing: border-box }
  body { margin: 0; padding: clamp(1rem, 8vh, 5rem) 1rem 1rem; font: 1rem/1.5 system-ui, sans-serif; background: var(--page); color: var(--text) }
  main { max-width: 30rem; margin: auto; padding: 1.5rem; border: 1px solid var(--line); border-radius: 12px; background: var(--card); overflow-wrap: anywhere }
  h1 { margin: 0 0 .25rem; font-size: 1.375rem; line-height: 1.3 }
  p { margin: 0 0 1rem; color: var(--hint) }
  main > :last-child { margin-bottom: 0 }
  ol { margin: 0 0 1.5rem; padding-left: 1.25rem }
  li { margin-bottom: .25rem }
  table { width: 100%; border-collapse: collapse }
  th, td { padding: .5rem .75rem .5rem 0; border-top: 1px solid var(--line); text-align: left; text-wrap: balance; overflow-wrap: break-word; vertical-align: top }
  th { font-weight: 600; white-space: nowrap }
  table:not(:has(thead)) td:nth-child(3) { padding-right: 0; text-align: right }
  thead th { border: 0; color: var(--hint); font-size: .875rem; font-weight: 400 }
  [aria-current] > * { color: var(--main); font-weight: 600 }
  label { display: block; margin-bottom: 1rem; font-size: .875rem; font-weight: 600 }
  input, textarea, button { width: 100%; min-height: 2.75rem; padding: .5rem .75rem; border: 1px solid var(--edge); border-radius: 8px; font: 1rem system-ui, sans-serif; background: none; color: inherit }
  input, textarea { display: block; margin-top: .25rem; resize: vertical }
  button { border-color: var(--main); background: var(--main); color: var(--onMain); font-weight: 600; cursor: pointer }
  ol + form button { width: auto; padding: .5rem 2rem }
  button:hover { filter: brightness(1.1) }
  button + button { margin-top: .5rem; border-color: transparent; background: none; color: var(--main) }
  :focus-visible { outline: 2px solid var(--main); outline-offset: 2px }
  @media (max-width: 30rem) and (min-height: 20rem) {
    body { padding: 0; background: var(--card) }
    main { padding: 1.5rem 1rem; border: 0 }
    h1 { padding-right: 3rem } /* where dialogs have their button */
  }
  @media (max-height: 20rem) {
    body { display: grid; align-items: center; min-height: 100vh; padding: .5rem }
    main { width: 100%; padding: clamp(1rem, 5vw, 1.5rem) }
  }`

/** Answers with a small page of its own look, so that nobody takes it for the client. `content` is HTML. */
export function sendPage(res: ServerResponse, title: string, content: string) {
  // This sends the status and the headers for good: a caller that wants a cookie or another header
  // has to set it before the call. The charset is named here and nowhere in the page, so letters
  // beyond ASCII depend on it.
  res.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
  // The parser adds the missing head and body, so the rules for body still apply. The empty icon
  // keeps browsers from asking the server for one. Without the viewport line phones would lay the
  // page out wider than they are, and the narrow style wouldn't apply. Elements of the content
  // become children of main next to the heading, which selectors such as "main > :last-child" and
  // "ol + form button" count on.
  res.end(`<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<link rel="icon" href="data:,">
<title>${title}</title>
<style>${style}</style>
<main><h1>${title}</h1>${content}</main>
</html>`)
}
