/*
 * Shows the weekdays as toggle buttons and keeps the pressed ones in the rule as a comma-separated
 * list of codes. The list is rebuilt from daysOfWeek at each click, so its order doesn't depend on
 * the order of clicks.
 */
import { Row, styled } from 'kits/settings-theme/themeIndex'
import { daysOfWeek } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/days'
import { daysOfWeekOptions } from '~/types/globalOptions'
import { LabelledGroup } from './LabelledGroup'
import type { RuleSettingsProps } from './RuleSettingsProps'

/**
 * The colours hang on aria-pressed, so what is seen and what is read out can't differ.
 */
const Bubble = styled('button')(({ theme: { color, font } }) => ({
  width: '2.5rem',
  height: '2.5rem',
  padding: 0,
  border: 0,
  borderRadius: '50%',
  background: color.neutral[100],
  color: color.neutral[600],
  font: `${font.style} 700 0.75rem/1rem ${font.family}`,
  cursor: 'pointer',
  transition: 'background 150ms, color 150ms',
  '&[aria-pressed=true]': { background: color.primary, color: color.primaryText },
}))

/** On which days of the week the event takes place. */
export function WeeklySelectExtraSettings({ recurring, setRecurring }: RuleSettingsProps) {
  // An empty string splits into one empty entry, which matches no code, so no button is pressed.
  const chosen = recurring.weekDays?.split(',') ?? []
  const toggle = (code: string) => {
    // Flips the clicked code and leaves the others as they are: the comparison is true for a
    // chosen day that wasn't clicked, or a clicked one that wasn't chosen.
    const isChosen = (other: string) => chosen.includes(other) !== (other === code)
    // The order matters, as getFirstStart goes by the first code: MO clicked after WE gives MO,WE.
    // Taking out the last day leaves an empty string, which completeRule later replaces with the
    // start's day.
    setRecurring((rule) => ({ ...rule, weekDays: daysOfWeek.filter(isChosen).join(',') }))
  }
  return (
    <LabelledGroup label="Repeat on:">
      <Row wrap>
        {daysOfWeekOptions.map(({ value, label }) => (
          <Bubble
            key={value}
            type="button"
            title={label}
            aria-pressed={chosen.includes(value)}
            onClick={() => toggle(value)}
          >
            <span aria-hidden>{value}</span> {/* the title is the name */}
          </Bubble>
        ))}
      </Row>
    </LabelledGroup>
  )
}
