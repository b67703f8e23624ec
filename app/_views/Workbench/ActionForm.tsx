import { Button } from 'kits/buttons/buttonIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useActionState } from 'react'

const Fields = styled('form')({ display: 'flex', flexDirection: 'column', gap: '1rem' })
const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.75rem' })

interface ActionFormProps {
  /** The button's text. */
  action: string
  disabled?: boolean
  /** Gets what the fields hold, by their names. What it returns as a text is shown. */
  onRun: (fields: FormData) => Promise<unknown>
  children?: ReactNode
}

/** A few fields, the button that runs an operation with them, and how that went. */
export function ActionForm({ action, disabled, onRun, children }: ActionFormProps) {
  const [outcome, run, isPending] = useActionState(async (_: string, fields: FormData) => {
    try {
      const result = await onRun(fields)
      return typeof result === 'string' ? result : 'Done'
    } catch (failure) {
      return `Failed: ${failure instanceof Error ? failure.message : failure}`
    }
  }, '')
  return (
    <Fields action={run}>
      {children}
      <Row>
        <Button text={action} width="fit-content" disabled={disabled || isPending} />
        <T6 as="output">{outcome}</T6>
      </Row>
    </Fields>
  )
}
