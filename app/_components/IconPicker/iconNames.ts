import names from 'virtual:glyph-names'
import { lowerCase, upperFirst } from 'es-toolkit/string'

/** The names to choose from, without the "fa" that stored names begin with. */
export const allIconKeys = names.map((name) => name.slice(2))

/** The names that hold the text; without a text some to begin with. */
export function findIconKeys(search: string) {
  // what is written under an icon has blanks between its words
  const text = search.replace(/\s/g, '').toLocaleLowerCase()
  return text ? allIconKeys.filter((key) => key.toLocaleLowerCase().includes(text)) : allIconKeys.slice(12, 100)
}

/** As people read it: `AddressBook` is "Address book". */
export const wordsOf = (key: string) => upperFirst(lowerCase(key))
