import { Column, cardShadow, styled, T5, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useId } from 'react'
import type { RoomEditorSection } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { Translate } from '~/_translate/Translate'
import { InlineEditRoomButton } from './InlineEditRoomButton'

const Head = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  minHeight: '2rem',
})

/** The rows of a section lie on one card, with lines between them. */
export const RowsCard = styled('ul')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: 1,
  margin: 0,
  padding: 0,
  overflow: 'hidden',
  borderRadius: 6,
  background: theme.color.neutral[100],
  boxShadow: cardShadow(theme),
  listStyle: 'none',
  '& > li': { position: 'relative', background: theme.color.white },
  '& > li:empty': { display: 'none' }, // what is hidden from the member
}))

const Note = styled(T6)(({ theme }) => ({ color: theme.color.neutral[500] }))

interface SectionProps {
  /** The phrase of its heading. */
  labelId: string
  /** Where its owners change it. */
  sectionToEdit?: RoomEditorSection
  /** There is nothing to show in it. */
  isEmpty?: boolean
  children?: ReactNode
}

/** One matter of the room under its name. */
export function Section({ labelId, sectionToEdit, isEmpty = false, children }: SectionProps) {
  const headingId = useId()
  return (
    <Column as="section" gap={0.25} aria-labelledby={headingId}>
      <Head>
        <T5 as="h2" id={headingId}>
          <Translate id={labelId} />
        </T5>
        {sectionToEdit && <InlineEditRoomButton sectionToEdit={sectionToEdit} labelledBy={headingId} />}
      </Head>
      {isEmpty ? (
        <Note>
          <Translate id="none_yet" defaultText="None yet" />
        </Note>
      ) : (
        children
      )}
    </Column>
  )
}
