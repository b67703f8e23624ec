/*
 * Draws one template as a card that works as a radio button, and a placeholder of the same shape
 * for the time of loading. The card is a label around a real but transparent input, so the browser
 * provides the keyboard and group behaviour, and the styles follow the input's state through
 * :checked and :focus-visible.
 */
import { faCircleCheck } from '@fortawesome/free-solid-svg-icons/faCircleCheck'
import { Icon } from 'kits/icons/iconIndex'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { readableInk, styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import type { RoomTemplate } from '~/graphql/hooks/rooms/query/useRoomTemplates'
import { IconMap } from '../templateIcons'

/**
 * The input is stretched over the whole card with no opacity instead of being hidden, as a hidden
 * one couldn't take the focus. It is positioned against the card, which therefore has to stay
 * relative.
 */
const Card = styled('label')(({ theme }) => ({
  position: 'relative',
  display: 'flex',
  gap: '1rem',
  padding: '1rem',
  border: `2px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
  cursor: 'pointer',
  transition: 'border-color 150ms',
  '&:hover': { borderColor: theme.color.neutral[300] },
  '&:has(:checked)': { borderColor: theme.color.primary },
  '&:has(:focus-visible)': {
    outline: '2px solid',
    outlineColor: readableInk(theme.color.primary, theme),
    outlineOffset: 2,
  },
  '& > input': { position: 'absolute', inset: 0, margin: 0, opacity: 0, cursor: 'inherit' },
}))
/**
 * The sibling selector matches only what follows the input within the same parent, so the input
 * has to stay before the picture and beside it.
 */
const Picture = styled(Icon)(({ theme }) => ({
  borderRadius: 6,
  background: theme.color.neutral[50],
  color: readableInk(theme.color.primary, theme),
  fontSize: '2rem',
  transition: 'background-color 150ms',
  ':checked ~ &': { background: theme.color.primary, color: theme.color.primaryText },
}))
const Mark = styled(Icon)(({ theme }) => ({
  position: 'absolute',
  top: '0.5rem',
  right: '0.5rem',
  color: readableInk(theme.color.primary, theme),
}))
/**
 * Without the zero minimum, a long word would keep this flex item from shrinking and push it out
 * of the card.
 */
const Words = styled('span')({ display: 'flex', flexDirection: 'column', gap: '0.25rem', minWidth: 0 })
const Description = styled(T6)(({ theme }) => ({ color: theme.color.neutral[500], fontWeight: 400 }))

interface TemplateItemProps {
  template: RoomTemplate
  /** Of all that one can be chosen from. */
  group: string
  isChosen: boolean
  /**
   * Called when the radio becomes checked; picking the chosen one again fires no change.
   */
  onChoose: () => void
}

export function TemplateItem({ template: { name, description }, group, isChosen, onChoose }: TemplateItemProps) {
  const id = useId()
  // Names without an entry get no picture, and the words take up its room.
  const icon = ownValue(IconMap, name)
  return (
    <Card>
      <input
        type="radio"
        name={group}
        checked={isChosen}
        onChange={onChoose}
        aria-labelledby={`${id}-name`}
        aria-describedby={`${id}-description`}
      />
      {icon && <Picture icon={icon} size={4.5} />}
      <Words>
        <T4 id={`${id}-name`}>{name}</T4>
        <Description id={`${id}-description`}>{description}</Description>
      </Words>
      {isChosen && <Mark icon={faCircleCheck} size={1.25} />}
    </Card>
  )
}

/** Stands for a template that is on its way. */
export const TemplatePlaceholder = () => (
  <Card as="div" style={{ pointerEvents: 'none' }}>
    <ContentLoader width="4.5rem" height="4.5rem" />
    <Words style={{ flex: 1 }}>
      <ContentLoader width="60%" height="1.5rem" />
      <ContentLoader width="100%" />
      <ContentLoader width="80%" />
    </Words>
  </Card>
)
