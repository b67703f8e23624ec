/** Has the browser fetch what the page's links name for this occasion. None of it runs before somebody asks for it. */
export function preloadFor(occasion: string) {
  for (const link of document.querySelectorAll<HTMLLinkElement>(`link[data-due=${occasion}]`))
    link.rel = link.dataset.rel ?? ''
}
