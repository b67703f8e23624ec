/** What a text holds for its readers must neither restyle the page around the editor nor send anything from it. */
export function keepToItself(area: HTMLElement) {
  area.addEventListener('submit', (event) => event.preventDefault(), true)
  const styles = area.getElementsByTagName('style')
  return () => {
    // switched off this way a style sheet leaves no trace in the HTML
    for (const { sheet } of styles) if (sheet) sheet.disabled = true
  }
}
