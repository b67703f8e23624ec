import { ownValue } from 'kits/react-tools/ownValue'
import { endsBeforeStart } from '~/_helpers/time/eventTime'
import { FormFieldType } from '~/types/FormFieldType'

/** What is wrong with a value that is filled in, in the member's language. */
export interface FaultTexts {
  endsBeforeStart: string
}
type Fault = keyof FaultTexts

// biome-ignore lint/suspicious/noExplicitAny: each type of field has its own values
const checks: Partial<Record<string, (value: any) => Fault | undefined>> = {
  [FormFieldType.eventDatetime]: (event) => (endsBeforeStart(event) ? 'endsBeforeStart' : undefined),
}

/** Why a value can't be published, also where its field may stay empty. */
export const findFault = (value: unknown, type?: string | null) => (value ? ownValue(checks, type)?.(value) : undefined)
