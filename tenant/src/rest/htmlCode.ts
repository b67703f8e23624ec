import type { Route } from './routes.ts'

/** Runs the HTML that the client around it sends, and tells that client its size. */
const page = `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>HTML code</title>
<style>body { margin: 0 }</style>
<body>
<script>
  const id = location.pathname.split('/').pop()
  const tell = (message) => parent.postMessage({ id, ...message }, '*')
  const root = document.documentElement
  const tellSize = () => tell({ action: 'size', width: root.scrollWidth, height: root.offsetHeight })
  addEventListener('message', ({ source, data }) => {
    if (source !== parent || data.id !== id) return
    document.body.replaceChildren(document.createRange().createContextualFragment(data.content))
    new ResizeObserver(tellSize).observe(root)
  })
  tell({ action: 'ready' })
</script>
</html>`

export const htmlCode = (): Route[] => [
  {
    method: 'GET',
    path: /^\/\d+\/views\/iframe\/[\w-]+$/,
    answer({ res }) {
      res.writeHead(200, {
        'content-type': 'text/html; charset=utf-8',
        // As in the client's frame, so that nothing runs in the tenant's name when somebody opens the page by itself.
        'content-security-policy': 'sandbox allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox',
      })
      res.end(page)
    },
  },
]
