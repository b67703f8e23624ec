/*
 * Shows a collection as a card with its icon, name and actions, and opens its settings within the
 * same card. A collection without a stored id is new: its card lasts only as long as its edit, so
 * ending that edit calls onGone, while a stored one returns to its plain state. After a deletion
 * the card is taken away first and the list is read again behind it.
 */
import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { Icon, IconImageSvgPreview } from 'kits/icons/iconIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { useNavigate } from 'react-router'
import { useEditedCard } from '~/_components/EditedCards/useEditedCard'
import { Card } from '~/_components/FormElements/Card'
import { leadTo } from '~/_helpers/leadTo'
import { useTranslate } from '~/_translate/useTranslate'
import { CollectionSettings } from './CollectionSettings'
import { type Collection, storedIdOf } from './collectionValues'
import { DeleteCollectionButton } from './DeleteCollectionButton'

const Line = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: '2.5rem' })
/**
 * A flex item doesn't shrink below its content by default; with minWidth 0 a long name wraps
 * instead of pushing the actions out.
 */
const Name = styled(T4)({ flex: 1, minWidth: 0, overflowWrap: 'anywhere' })
const Actions = styled('div')({ display: 'flex', flex: 'none' })

interface CollectionCardProps {
  collection: Collection
  onGone: () => void
  /** Brings the list as the server has it now. */
  readAnew: () => Promise<unknown>
}

/** A collection in the administrators' list. It is edited in its place. */
export function CollectionCard({ collection, onGone, readAnew }: CollectionCardProps) {
  const { id, value, iconUrl, svgIcon, href } = collection
  const isNew = storedIdOf(id) === undefined
  const { isEditing, startEditing, endEditing, card, fields, editButton } = useEditedCard(id, isNew)
  useEffect(() => {
    if (isNew) leadTo(card.current!, null, { block: 'start' }) // its name has the focus
  }, [isNew, card])
  const navigate = useNavigate()
  const newName = useTranslate({ id: 'new_collection' })
  // An empty name falls back too, which ?? would let through.
  const name = value || newName
  // The name is part of the label, as in "View: Safety at sea", so that the same buttons on many
  // cards can be told apart.
  const view = `${useTranslate({ id: 'view', defaultText: 'View' })}: ${name}`
  const edit = `${useTranslate({ id: 'edit' })}: ${name}`
  const onDeleted = () => {
    // The card goes without waiting for the list, so a slow or failed read doesn't keep a deleted
    // collection on the screen.
    onGone()
    void readAnew()
  }
  return (
    <Card ref={card} role="group" aria-label={name}>
      <Line>
        <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={72} />
        <Name as="h2">{name}</Name>
        {!isEditing && (
          <Actions>
            {href && <Icon icon={faEye} label={view} onClick={() => void navigate(href)} />}
            <DeleteCollectionButton collection={collection} onDeleted={onDeleted} />
            <Icon ref={editButton} icon={faPen} label={edit} onClick={startEditing} />
          </Actions>
        )}
      </Line>
      {isEditing && (
        <div ref={fields} tabIndex={-1}>
          <CollectionSettings
            collection={collection}
            onEnd={isNew ? onGone : endEditing} // what isn't stored has no card beyond its edit
            readAnew={readAnew}
          />
        </div>
      )}
    </Card>
  )
}
