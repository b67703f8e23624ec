/*
 * Lists the room templates as one radio group and reports the picked one to its parent, which
 * holds the choice and passes its name back as chosen. Placeholders stand in during the first
 * load, and a failed read can be tried again from here.
 */
import { Skeleton } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'
import { type RoomTemplate, useRoomTemplates } from '~/graphql/hooks/rooms/query/useRoomTemplates'
import { StepColumn, StepText } from './StepColumn'
import { TemplateItem, TemplatePlaceholder } from './TemplateItem'

const Column = styled(StepColumn)({ maxWidth: '40rem' })
/**
 * Fits as many columns as there is space for. At the full 40rem, 1rem of padding on each side
 * leaves 38rem, which is just two columns of 18.5rem and their gap of 1rem. On narrower screens
 * min() caps the column at 100%, so it doesn't overflow.
 */
const Cards = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(min(18.5rem, 100%), 1fr))',
  gap: '1rem',
})

interface TemplatesProps {
  /** A template's name. */
  chosen?: string | null
  onChoose: (template: RoomTemplate) => void
}

/** Offers what a new room can start from. */
export function Templates({ chosen, onChoose }: TemplatesProps) {
  const { data: templates, loading, error, refetch } = useRoomTemplates()
  // Serves twice: it ties the group to the text that labels it, and it is the name the radios
  // share, without which they wouldn't exclude one another.
  const id = useId()

  return (
    <Column>
      <StepText as="p" id={id}>
        <Translate id="select_a_room_template_to_get_started" />
      </StepText>
      {loading && !templates && (
        <Skeleton text={<Translate id="loading_room_templates" />}>
          <Cards>
            <TemplatePlaceholder />
            <TemplatePlaceholder />
            <TemplatePlaceholder />
            <TemplatePlaceholder />
          </Cards>
        </Skeleton>
      )}
      <ReadFailure error={error} onRetry={refetch} />
      <Cards role="radiogroup" aria-labelledby={id}>
        {templates?.map((template) => (
          <TemplateItem
            key={template.name}
            template={template}
            group={id}
            isChosen={template.name === chosen}
            onChoose={() => onChoose(template)}
          />
        ))}
      </Cards>
    </Column>
  )
}
