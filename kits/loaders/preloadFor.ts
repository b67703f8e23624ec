/** Has the browser fetch the files that the page names for this occasion. None of it runs before somebody asks for it. */
export function preloadFor(occasion: string) {
  const links = document.querySelector<HTMLTemplateElement>(`template[data-due=${occasion}]`)
  if (links) document.head.append(links.content)
}
