/** That of the member, unless it is English: the date library speaks that alone, the browser knows the others. */
export function getOtherLanguage() {
  const { lang } = document.documentElement
  return lang && !lang.startsWith('en') ? lang : undefined
}
