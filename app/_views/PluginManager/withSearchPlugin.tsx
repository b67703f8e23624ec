import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { type ComponentType, memo, useDeferredValue, useState } from 'react'
import { EditedCards, useListWithEdited } from '~/_components/EditedCards/EditedCards'
import { CardColumn } from '~/_components/FormElements/CardColumn'
import { FilterRow } from '~/_components/FormElements/CardScreen'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Hits } from '~/_components/PagedList/Hits'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { type PluginDetails, PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { MadePlugin } from './MadePlugin'
import { useGradually } from './useGradually'

function searchedText({ type, options }: PluginDetails) {
  if (type === PluginType.MenuLink) return options?.title
  return type === 'Legacy' ? options?.pluginUniqueId : type
}

interface ListProps {
  plugins: PluginDetails[]
}
interface SearchedListProps extends ListProps {
  /** Of the plugins that are made here; without it, whoever makes one is asked. */
  type?: PluginType
}

/** Puts a search above a list of plugins, and the way to a new one. */
export function withSearchPlugin(List: ComponentType<ListProps>) {
  const FoundPlugins = memo(List)

  return function SearchedPlugins({ plugins, type }: SearchedListProps) {
    const { q } = useQueryParams()
    const [word, setWord] = useState(String(q ?? ''))
    const wanted = useDeferredValue(word).toLowerCase() // typing goes first
    /** It shows though it isn't what was searched for, until something else is. */
    const [madeId, setMadeId] = useState<number>()
    const { list, stay } = useListWithEdited(
      plugins,
      (plugin) => plugin.id === madeId || `${searchedText(plugin) ?? ''}`.toLowerCase().includes(wanted),
    )
    const { openModal } = useModal()
    const search = useTranslate({ id: 'search' })
    const newPlugin = <Translate id={type === PluginType.MenuLink ? 'new_link' : 'new_plugin'} />
    return (
      <CardColumn>
        <FilterRow>
          <Input
            aria-label={search}
            placeholder={search}
            leftAdornment={<Icon icon={faMagnifyingGlass} />}
            value={word}
            onChange={({ target }) => {
              setWord(target.value)
              setMadeId(undefined)
            }}
          />
          <Button
            width="fit-content"
            text={newPlugin}
            rightIcon={faPlus}
            onClick={() => openModal(ModalTypes.createPlugin, { title: newPlugin }, { type, onCreated: setMadeId })}
          />
        </FilterRow>
        <Hits filter={word} entries={list}>
          <EditedCards value={stay}>
            <MadePlugin value={madeId}>
              <FoundPlugins plugins={useGradually(list)} />
            </MadePlugin>
          </EditedCards>
          {!list.length && <NoItemsInList labelId="no_plugins_found" defaultText="No plugins found..." />}
        </Hits>
      </CardColumn>
    )
  }
}
