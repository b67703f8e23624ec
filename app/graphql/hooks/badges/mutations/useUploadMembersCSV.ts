import { uniq } from 'es-toolkit/array'
import { PhraseError } from '~/_translate/PhraseError'
import type { AddBadgeToMultipleInput } from '~/graphql/gql/generated'
import { useChange } from '~/graphql/polyfill/useChange'
import { readRows } from './readRows'
import { useAddBadgeToMultipleUsers } from './useAddBadgeToMultipleUsers'

/** The server takes no file that holds a larger one. */
const largestId = 2 ** 31 - 1
/** Spreadsheets and scripts write whole numbers with a ".0", too. */
function readId(cell: string) {
  const id = /^\s*(\d+)(\.0)?\s*$/.exec(cell)?.[1]
  return Number(id) <= largestId ? Number(id) : 0
}

/** Null where the file has no such column. What reads as nothing or 0 drops out. */
function readColumn<Value extends string | number>(
  [names = [], ...rows]: string[][],
  name: string,
  read: (cell: string) => Value,
) {
  const place = names.indexOf(name)
  return place < 0 ? null : uniq(rows.map((row) => read(row[place] ?? '')).filter(Boolean))
}

async function readHolders(file: Blob) {
  const rows = await file
    .text()
    .then(readRows)
    .catch((failure) => {
      console.error(failure)
      throw new PhraseError('badge_import_unreadable', 'Error parsing members CSV')
    })
  if (rows[0]?.some((name) => !['user_id', 'email'].includes(name)))
    throw new PhraseError(
      'badge_import_wrong_columns',
      'Incorrect column names for badges import. Please use only either user_id or email',
    )
  return {
    emails: readColumn(rows, 'email', String),
    userIds: readColumn(rows, 'user_id', readId),
  }
}

/** Gives a badge to all whom a file names: it is read first, so that its reader can see what was found. */
export function useUploadMembersCSV({ badgeId }: { badgeId: number }) {
  const [parseCSV, parsing] = useChange((_, { file }: { file: Blob }) => readHolders(file))
  const { addBadgeToMultipleUsers, loading, error } = useAddBadgeToMultipleUsers()
  const uploadMembers = (holders: Omit<AddBadgeToMultipleInput, 'badgeId'>) =>
    addBadgeToMultipleUsers({ ...holders, badgeId })
  return { parseCSV, uploadMembers, loading: parsing.loading || loading, error: parsing.error ?? error }
}
