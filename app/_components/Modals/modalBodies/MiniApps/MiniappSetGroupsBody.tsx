/*
 * Edits the groups that may use a mini app. Stored groups become search entities for the picker,
 * and saving resolves each one, together with a name still standing in the input, to a group id
 * before the whole list is sent. A single name without a match stops the save. No isComplete is
 * given, so an empty selection can be confirmed as well.
 */
import { uniq } from 'es-toolkit/array'
import { useStore } from 'kits/react-tools/useStore'
import { useId } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { generateUnknownOption } from '~/_components/AutoComplete/autoCompleteCallbacks'
import { useFindNamed } from '~/_components/AutoComplete/useFindNamed'
import { mergeEntries } from '~/_components/RecordForm/mergeEntries'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useSetMiniAppGroupPermissions } from '~/graphql/hooks/miniApps/mutations/useSetMiniAppGroupPermissions'
import type { MiniApp } from '~/graphql/hooks/miniApps/query/useMiniApps'
import { getSearchUserGroupEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import type { MiniAppDialogProps } from './MiniAppDialogProps'
import { MiniAppForm } from './MiniAppForm'
import { useMiniAppForm } from './useMiniAppForm'

/** Kept as a list, or as a record with a key for each. */
type StoredGroup = { group_id: number; group_name: string }
/**
 * Object.values reads both stored shapes alike: a list gives its items, a record the values under
 * its keys. Missing metadata or groups give an empty list.
 */
const toValues = ({ metadata }: MiniApp): { groups: SearchEntity[] } => ({
  groups: Object.values<StoredGroup>(metadata?.groups ?? {}).map(({ group_id: id, group_name: name }) =>
    getSearchUserGroupEntity({ id, name }),
  ),
})
const rules = { merge: { groups: mergeEntries<SearchEntity>(() => false) } }

/** Which groups may use a mini app. */
export default function MiniappSetGroupsBody(props: MiniAppDialogProps) {
  const { accountId, app } = props
  const { setGroupPermissions } = useSetMiniAppGroupPermissions()
  const findNamed = useFindNamed(SearchEntityType.group)
  // Ties the picker's input to typed, which looks the element up by this id; the picker has to put
  // the id on the input itself.
  const pickerId = useId()
  /** Whoever types a name and confirms has chosen it. */
  const typed = () => {
    // Text not yet picked from the suggestions is not among the form's values, so it is read from
    // the element. Blank text, or no such element, adds nothing.
    const name = (document.getElementById(pickerId) as HTMLInputElement | null)?.value.trim()
    return name ? [generateUnknownOption(name)] : []
  }
  const form = useMiniAppForm(props, {
    name: 'groups',
    toValues,
    rules,
    async save(values) {
      const groups = [...values.groups, ...typed()]
      // Promise.all keeps the order of its input, so found[at] belongs to groups[at]. The filter
      // below relies on that.
      const found = await Promise.all(groups.map(findNamed))
      // With "Crew" found and "Pilots" not, unknown is ["Pilots"], and the error names just that
      // one.
      const unknown = groups.filter((_, at) => !found[at]).map(({ label }) => label)
      if (unknown.length)
        throw new PhraseError('no_such_group', 'No group was found for: %{names}. Please remove this.', {
          names: unknown.join(', '),
        })
      // Every entry is present here because of the throw above. Ids are made numbers before uniq,
      // so a group both picked and typed is sent once: "7" and 7 become [7].
      const groupIds = uniq(found.map((group) => Number(group!.typeSpecificProps.id)))
      return !!(await setGroupPermissions({ accountId, miniAppId: app.id, groupIds }))
    },
  })
  const groups = useStore(form, ({ values }) => values.groups)
  return (
    <MiniAppForm {...props} form={form}>
      <AsyncSearchAutoComplete
        id={pickerId}
        multiple
        allowPaste
        type={SearchEntityType.group}
        label={<Translate id="search_for_groups" />}
        value={groups}
        onStateChange={(groups) => form.change(() => ({ groups }))}
      />
    </MiniAppForm>
  )
}
