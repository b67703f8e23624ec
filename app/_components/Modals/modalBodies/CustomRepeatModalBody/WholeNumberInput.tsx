import { Input } from 'kits/form-controls/formControlsIndex'
import { type ComponentProps, useState } from 'react'

interface WholeNumberInputProps extends Omit<ComponentProps<typeof Input>, 'value' | 'onChange' | 'onBlur' | 'type'> {
  value: number | string
  /** Gets whole numbers from 1 on: the typed text, or a number that takes its place. */
  onChange: (value: number | string) => void
  /** A higher number counts as this one. */
  most?: number
  onMoreThanMost?: () => void
  /** What an empty field or a zero means; without it the last number comes back. */
  whenEmpty?: number
}

/** Shows what is typed until it is left, but reports numbers only. */
export function WholeNumberInput({
  value,
  onChange,
  most = Number.POSITIVE_INFINITY,
  onMoreThanMost,
  whenEmpty,
  ...field
}: WholeNumberInputProps) {
  const [typed, setTyped] = useState<string>()
  const handleText = (text: string) => {
    if (Number(text) < 0) return
    setTyped(text)
    if (/^[1-9]\d*$/.test(text)) onChange(Number(text) > most ? most : text)
  }
  const handleBlur = () => {
    if (typed === undefined) return
    if (whenEmpty && !Number(typed)) onChange(whenEmpty)
    if (Number(typed) > most) onMoreThanMost?.()
    setTyped(undefined)
  }
  return (
    <Input
      fullWidth={false}
      style={{ flex: 'none', width: '3.5rem' }}
      min={1}
      max={most}
      {...field}
      type="number"
      value={typed ?? value}
      onChange={({ target }) => handleText(target.value)}
      onBlur={handleBlur}
    />
  )
}
