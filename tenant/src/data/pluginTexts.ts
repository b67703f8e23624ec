/**
 * Holds the wording of two plugins and finds its German counterpart. The English text itself,
 * markup included, is the key of the translation, so plugins must use these very constants. An
 * option without an entry, or a member with another language, gets the option back unchanged.
 */
const notice = (title: string, text: string, often: string, [sailings, drills, lost]: [string, string, string]) =>
  `<h2 style="text-align: center">${title}</h2>
  <p style="text-align: center">${text}</p>
  <p style="text-align: center; margin-top: 1rem">${often} <a href="/search?q=sailings" style="text-decoration: underline">${sailings}</a> · <a href="/search?q=drill" style="text-decoration: underline">${drills}</a> · <a href="/search?q=lost property" style="text-decoration: underline">${lost}</a></p>`

/**
 * Built before `german`, which takes the finished HTML as a key; a change here reaches both.
 */
export const searchNotice = notice(
  'What are you looking for?',
  'A ship, a harbour, a colleague? Just start typing.',
  'Often searched:',
  ['Extra sailings', 'Safety drills', 'Lost property'],
)
/**
 * Compared as a whole, so even another comma would leave it untranslated.
 */
export const archiveLink = 'Search the harbour archive, too'

/** What plugins say, for those who read German. */
const german: Record<string, string> = {
  [searchNotice]: notice(
    'Was suchst du?',
    'Ein Schiff, einen Hafen, jemanden aus der Crew? Tipp einfach los.',
    'Oft gesucht:',
    ['Zusatzfahrten', 'Notfallübungen', 'Fundsachen'],
  ),
  [archiveLink]: 'Auch im Hafenarchiv suchen',
}

/** An option in the member's language; what administrators have written has no other. */
export const optionFor = (languageCode: string | undefined, option: unknown) =>
  (languageCode === 'de-DE' && german[String(option)]) || option
