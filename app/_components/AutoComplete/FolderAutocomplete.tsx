import { Loader } from 'kits/loaders/loaderIndex'
import { type FocusEvent, type ReactNode, useEffect, useEffectEvent, useMemo, useState } from 'react'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { type RoomFolder, useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { getSearchFolderEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { AutoComplete } from './AutoComplete'

const none: never[] = []
const all = () => true

interface FolderAutocompleteProps {
  roomId: number
  label?: ReactNode
  chosenId?: number | null
  /** Other folders are not offered. Must stay the same function while it decides the same. */
  isOffered?: (folder: RoomFolder) => boolean
  /** Folders may have been deleted since the room was read. */
  isReadAnew?: boolean
  /** Also gets the only folder that a room offers: then there is nothing to choose, and nothing is shown. */
  onStateChange: (folder: RoomFolder) => void
}

/** The picker of a room's folders. A post always lies in one: an emptied picker only makes way for another choice. */
export function FolderAutocomplete({
  roomId,
  label,
  chosenId,
  isOffered = all,
  isReadAnew = false,
  onStateChange,
}: FolderAutocompleteProps) {
  const {
    data: room,
    error,
    loading,
    refetch,
  } = useRoom({
    roomId,
    fetchPolicy: isReadAnew ? 'network-only' : undefined,
  })
  const folderLabel = useTranslate({ id: 'folder' })
  const folders = room.folders ?? none
  const offered = useMemo(() => folders.filter(isOffered), [folders, isOffered])
  const options = useMemo(() => offered.map((folder) => getSearchFolderEntity({ folder })), [offered])
  const [isEmptied, setIsEmptied] = useState(false)
  const chosen = folders.find(({ id }) => id === chosenId)
  const value = useMemo(
    () => (chosen && !isEmptied ? [getSearchFolderEntity({ folder: chosen })] : none),
    [chosen, isEmptied],
  )

  const only = offered.length === 1 ? offered[0] : undefined
  const choose = useEffectEvent(onStateChange)
  const isChosen = !!chosen
  useEffect(() => {
    if (only && !isChosen) choose(only)
  }, [only, isChosen])

  // Once offered it stays: a draft's first save, which ties it to its form, must not move what is being typed in.
  const [isOffering, setIsOffering] = useState(false)
  if (!isOffering && offered.length > 1) setIsOffering(true)

  if (only && !isOffering && (!chosen || chosen === only)) return null
  if (error) return <ReadFailure error={error} onRetry={refetch} />
  if (loading)
    return <Loader isRelative size={25} text={<Translate id="loading_folder" defaultText="Loading folders" />} />
  const handleBlur = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!currentTarget.contains(relatedTarget)) setIsEmptied(false)
  }
  return (
    <AutoComplete
      label={label ?? folderLabel}
      options={options}
      value={value}
      onStateChange={([option]) => {
        setIsEmptied(!option)
        if (option) onStateChange(option.typeSpecificProps)
      }}
      onBlur={handleBlur}
    />
  )
}
