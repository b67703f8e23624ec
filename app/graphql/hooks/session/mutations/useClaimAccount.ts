import { getRestClient } from '~/_helpers/getRestClient'
import { useTranslate } from '~/_translate/useTranslate'
import { askForHelp, refused, useSessionRequest } from '~/graphql/hooks/session/useSessionRequest'
import { readBirthDate } from './readBirthDate'

const DEFAULT_ERROR = askForHelp('account_not_claimed', 'There was an issue claiming your account.')

export interface ClaimValues {
  /** The employee id. */
  username: string
  dateOfBirth: string
  email: string
  phoneNumber: string
  password: string
  confirmPassword: string
}

/** Hands a prepared account over to the member it was made for. */
export function useClaimAccount() {
  const invalidDate = useTranslate({
    id: 'invalid_date_of_birth',
    defaultText: 'Please enter your date of birth as MM/DD/YYYY.',
  })
  const { run, ...state } = useSessionRequest(async (values: ClaimValues) => {
    const dateOfBirth = readBirthDate(values.dateOfBirth)
    if (!dateOfBirth) return { ...refused(invalidDate), isUnsent: true }
    const { verifyError } = await getRestClient().post('/verifyjoinnow.json', {
      employee_id: values.username,
      date_of_birth: dateOfBirth,
      email: values.email,
      phone: values.phoneNumber,
      password1: values.password,
      password2: values.confirmPassword,
    })
    return verifyError ? refused(verifyError) : { success: true }
  }, DEFAULT_ERROR)
  return { claimAccount: run, ...state }
}
