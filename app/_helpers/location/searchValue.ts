// A search is one text: `form_id_i=12&q=winter timetable&adv_sort_relevance=1&`. The server takes it as it stands, and the
// address after its "?". Followed searches are found by it, letter by letter, so that only what would be read as
// something else is escaped.

const escapeSigns = (text: string, signs: RegExp) => text.replace(signs, encodeURIComponent)

/** A typed text as a value within a search. */
export const escapeValue = (text: string) => escapeSigns(text, /[%&+]/g)
/** One of the options of a form's field. They are stored with escapes of their own, which stay as they are. */
export const escapeOption = (option: string) => escapeSigns(option, /[&+]/g)

/** What can't be decoded stays as it is, such as the "%" of "100%". */
export const decodeEscapes = (text: string) =>
  text.replace(/(%[\da-f]{2})+/gi, (escapes) => {
    try {
      return decodeURIComponent(escapes)
    } catch {
      return escapes
    }
  })
const decodeValue = (text: string) => decodeEscapes(text.replaceAll('+', ' '))

/** The decoded values of a search by their keys, in their order. */
export const parseSearchValue = (searchValue: string): Record<string, string> =>
  Object.fromEntries(
    searchValue
      .split('&')
      .filter(Boolean)
      .map((pair) => {
        const [key = '', ...value] = pair.split('=')
        return [decodeValue(key), decodeValue(value.join('='))]
      }),
  )

/** The search of the screen's address. Older links have a raw "#" in it, which for the browser ends the query. */
export const queryOf = ({ search, hash }: { search: string; hash: string }) => (search ? search.slice(1) + hash : '')

/** The address of the search screen with this search. */
export const getSearchPath = (searchValue: string) => `/search?${searchValue.replaceAll('#', '%23')}`
/** The address of the search screen with all posts of a tag, such as "winter". */
export const getTagSearchPath = (tag: string) => getSearchPath(`q=#${escapeValue(tag)}`)
