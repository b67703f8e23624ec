import { typedName, useFindNamed } from '~/_components/AutoComplete/useFindNamed'
import { PhraseError } from '~/_translate/PhraseError'
import {
  getSearchUserEntity,
  type SearchEntity,
  useLazySearchForMemberByEmail,
} from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import type { People } from './choosePeople'

/**
 * Puts members and groups in the place of the names and addresses that somebody has typed for them. It rejects with a
 * message for the member when some of these name nobody: the server would leave them out without a word.
 */
export function useFindPeople() {
  const findNamed = useFindNamed(SearchEntityType.userAndGroup)
  const { searchForMemberByEmail } = useLazySearchForMemberByEmail('network-only')

  async function find(entity: SearchEntity) {
    const named = await findNamed(entity)
    const text = typedName(entity)
    if (named || !text.includes('@')) return named
    const id = (await searchForMemberByEmail(text)).searchForMemberByEmail?.id
    return id ? getSearchUserEntity({ id, displayName: text }) : undefined
  }

  return async ({ owners, members }: People): Promise<People> => {
    const chosen = [...owners, ...members]
    const found = await Promise.all(chosen.map(find))
    const unknown = chosen.filter((_, at) => !found[at]).map(({ label }) => label)
    if (unknown.length)
      throw new PhraseError(
        'people_not_found',
        'Nobody was found for: %{names}. Please correct or remove this, then save again.',
        { names: unknown.join(', ') },
      )
    const people = found as SearchEntity[]
    return { owners: people.slice(0, owners.length), members: people.slice(owners.length) }
  }
}
