import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem' })

interface RadioInputProps<Value> {
  options: { label: string; value: Value }[]
  selectedValue?: Value | null
  onClick: (value: Value) => void
  /** Says to screen readers what is chosen. */
  label?: string | null
}

/** One answer of several, each of them a button. */
export const RadioInput = <Value extends string | number>({
  options,
  selectedValue,
  onClick,
  label,
}: RadioInputProps<Value>) => (
  <Row role="group" aria-label={label ?? undefined}>
    {options.map((option) => {
      const isSelected = option.value === selectedValue
      return (
        <Button
          key={option.value}
          type="button"
          width="auto"
          text={option.label}
          tertiary={!isSelected}
          withBorder={!isSelected}
          aria-pressed={isSelected}
          onClick={() => onClick(option.value)}
        />
      )
    })}
  </Row>
)
