import type { ServerResponse } from 'node:http'

/** Answers with a small page of its own look, so that nobody takes it for the client. `content` is HTML. */
export function sendPage(res: ServerResponse, title: string, content: string) {
  res.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
  res.end(`<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<link rel="icon" href="data:,">
<title>${title}</title>
<style>
  body { display: grid; justify-content: center; padding: 15vh 1rem 1rem; font: 1rem system-ui; background: #eef2f5; color: #1c2b36 }
  main { box-sizing: border-box; width: 20rem; max-width: 100%; padding: 1.5rem; border-radius: 6px; background: #fff }
  h1 { margin-top: 0; font-size: 1.25rem }
  main { overflow-wrap: anywhere }
  input, button { box-sizing: border-box; width: 100%; min-height: 2.5rem; margin-top: .5rem; font: inherit }
</style>
<main><h1>${title}</h1>${content}</main>
</html>`)
}
