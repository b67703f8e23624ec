/*
 * Shows one badge as a card, which turns into its own edit form and back. `useEditedCard` tells by
 * the badge's id whether the form or the plain card is drawn, and supplies the refs for the card,
 * the fields and the edit button. Both saving and cancelling in the form end in `endEditing`. The
 * plain card has the icon, the texts, the highlight colour and a line on who holds the badge,
 * beside the buttons to edit and delete.
 */
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { Button } from 'kits/buttons/buttonIndex'
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { Row, styled, T4, T6, T7 } from 'kits/settings-theme/themeIndex'
import { IconButton } from '~/_components/Buttons/IconButton'
import { useEditedCard } from '~/_components/EditedCards/useEditedCard'
import { Card } from '~/_components/FormElements/Card'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { BadgeAddEditMode } from './BadgeAddEditMode'
import type { Badge } from './badgeValues'
import { DeleteBadgeButton } from './DeleteBadgeButton'

/**
 * A flex child doesn't shrink below its content unless `minWidth` is 0. Together with
 * `overflowWrap` this lets a long unbroken name wrap inside the card.
 */
const Texts = styled('div')({ flex: 1, minWidth: 0, overflowWrap: 'anywhere' })
const Note = styled(T6)(({ theme }) => ({ minWidth: 0, color: theme.color.neutral[500], overflowWrap: 'anywhere' }))
/**
 * `flex: 'none'` keeps the buttons at their full width when the text beside them is long.
 */
const Buttons = styled('div')({ display: 'flex', flex: 'none', gap: '0.5rem' })
const Highlight = styled(T7)(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  color: theme.color.neutral[500],
}))
const Swatch = styled('span')({ width: '1.25rem', height: '1.25rem', borderRadius: 3 })

/** How members come to hold the badge. */
function Association({ id, associationType, meta }: Badge) {
  // Called before the branch, though just one branch uses it: React needs the same hooks in each
  // render.
  const { openModal } = useModal()
  // Badges given by hand have a list of members to open, and the dialog learns by `badgeId` which
  // badge it is about.
  if (associationType === 'manual')
    return (
      <Button
        tertiary
        withBorder
        width="fit-content"
        text={<Translate id="view_members" />}
        onClick={() => openModal(ModalTypes.badgeMembers, undefined, { badgeId: id })}
      />
    )
  // Other badges follow a rule, which is spelled out instead: `{ attributeName: 'office',
  // attributeValue: 'Pier 4' }` ends in `office = "Pier 4"`.
  return (
    <Note as="p">
      <Translate id="attribute_type_members_message" /> {meta?.attributeName} = "{meta?.attributeValue}"
    </Note>
  )
}

export function BadgeCard(badge: Badge) {
  const { id, name, description, svgIcon, iconUrl, meta } = badge
  const { isEditing, startEditing, endEditing, card, fields, editButton } = useEditedCard(id)
  const edit = `${useTranslate({ id: 'edit' })}: ${name}`
  // A null name leaves the group without a label. The row with the swatch needs both the switch
  // and a colour, so `{ profileHighlight: true }` alone draws none.
  return (
    <Card ref={card} role="group" aria-label={name ?? undefined}>
      {isEditing ? (
        <div ref={fields} tabIndex={-1}>
          <BadgeAddEditMode {...badge} onCancel={endEditing} />
        </div>
      ) : (
        <>
          <Row gap={1}>
            <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={256} />
            <Texts>
              <T4 as="h2">{name}</T4>
              <MessageHTMLContent textContent={description ?? ''} />
            </Texts>
          </Row>
          {meta?.profileHighlight && meta.profileHighlightColor && (
            <Highlight as="div">
              <Swatch style={{ background: meta.profileHighlightColor }} />
              Highlight color
            </Highlight>
          )}
          <Row justify="space-between">
            <Association {...badge} />
            <Buttons>
              <IconButton ref={editButton} secondary rightIcon={faPen} label={edit} onClick={startEditing} />
              <DeleteBadgeButton badgeId={id} name={name} />
            </Buttons>
          </Row>
        </>
      )}
    </Card>
  )
}
