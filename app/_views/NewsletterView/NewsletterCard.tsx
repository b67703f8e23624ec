/*
 * Shows a newsletter as a card with its rooms, its schedule label and the switch for sending it. A
 * press almost anywhere opens the settings, because the open button spreads an invisible layer
 * over the card; the switch lies above that layer and works by itself. This keeps the two controls
 * side by side in the markup, where a button around the whole card would have to contain the
 * switch.
 */
import { faNewspaper } from '@fortawesome/free-solid-svg-icons/faNewspaper'
import { Icon, IconImageSvgPreview } from 'kits/icons/iconIndex'
import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import { Card } from '~/_components/FormElements/Card'
import { NewsletterLabel } from '~/_components/Modals/modalBodies/NewsletterSettingsModalBody/NewsletterLabel'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { NewsletterDetails } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { NewsletterActiveSwitch } from './NewsletterActiveSwitch'

/**
 * The position makes this the box that the layer of OpenButton fills. If an element between the
 * two were positioned, the layer would shrink to that element. The hover colour is limited to
 * devices that can hover, so that it doesn't stick after a touch.
 */
const Frame = styled(Card)(({ theme }) => ({
  position: 'relative',
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem 1rem',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { background: theme.color.neutral[100] } },
}))
const Rooms = styled('ul')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.5rem 1rem',
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > li': { display: 'flex', alignItems: 'center', gap: '0.5rem' },
})
/**
 * The automatic margin pushes this part to the end of its line, also where it has wrapped below
 * the rooms. It must stay unpositioned, for the sake of the layer.
 */
const Schedule = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  marginLeft: 'auto',
  color: readableInk(theme.color.primary, theme),
}))
/** Reaches over the whole card. What else can be pressed there lies above it. */
const OpenButton = styled('button')(({ theme: { color, font, focusVisible } }) => ({
  padding: 0,
  border: 0,
  background: 'none',
  color: color.neutral[600],
  font: `${font.style} 400 0.875rem/1.25rem ${font.family}`,
  textAlign: 'start',
  cursor: 'pointer',
  '&::after': { content: '""', position: 'absolute', inset: 0, borderRadius: 6 },
  '&:focus-visible': { outline: 'none', '&::after': focusVisible },
}))

/**
 * The switch comes after OpenButton in the markup, and both it and the layer are positioned
 * without a z-index, so the later one is on top. Moving the switch before the button would put it
 * under the layer.
 */
export function NewsletterCard({ newsletter }: { newsletter: NewsletterDetails }) {
  // Without a subject the group gets no label at all, and without rooms the list stays empty.
  const { id, status, subjectText, roomAssociated } = newsletter
  const { openModal } = useModal()
  return (
    <Frame role="group" aria-label={subjectText ?? undefined}>
      <Rooms>
        {roomAssociated?.map((room) => (
          <li key={room.id}>
            <IconImageSvgPreview src={room.iconUrl} svgIcon={room.svgIcon} size={80} border="square" />
            <T6>{room.name}</T6>
          </li>
        ))}
      </Rooms>
      <Schedule>
        <OpenButton
          type="button"
          onClick={() => openModal(ModalTypes.newsletterSettings, { noPadding: true }, { newsletter })}
        >
          <NewsletterLabel newsletter={newsletter} />
        </OpenButton>
        <Icon icon={faNewspaper} />
        <NewsletterActiveSwitch newsletterId={id} status={status} name={subjectText} />
      </Schedule>
    </Frame>
  )
}
