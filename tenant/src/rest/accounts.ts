import type { TenantContext } from '../context.ts'
import { addMember } from '../data/accounts.ts'
import { json } from '../http.ts'
import { createResetLink, sendMail } from '../mails.ts'
import type { Route } from './routes.ts'
import { findByName } from './session.ts'

const digits = (text: unknown) => String(text).replace(/\D/g, '')

/** How visitors come by an account or a new password. */
export const accounts = (tenant: TenantContext): Route[] => {
  const { data } = tenant
  /** Whoever asks learns nothing about who has an account; only the mail tells. */
  function mailResetLink(name: string | null) {
    const member = findByName(data, name)
    if (!member || member.authType || member.disabled) return member
    const to = member.emails.find(({ primary }) => primary)!.address
    sendMail(tenant, { kind: 'newPassword', to, link: createResetLink(tenant, member, to) })
    return member
  }

  return [
    {
      method: 'GET',
      path: /^\/login\.json$/,
      query: 'reset_request',
      answer({ res, url: { searchParams } }) {
        json(res, { exists: mailResetLink(searchParams.get('reset_request'))?.authType ?? 'local' })
      },
    },
    {
      method: 'GET',
      path: /^\/login\.json$/,
      query: 'send_pw_reset_email',
      answer({ res, url: { searchParams } }) {
        mailResetLink(searchParams.get('email'))
        json(res, {})
      },
    },
    {
      method: 'GET',
      path: /^\/validate\/0\/login\.json$/,
      answer({ res, url: { searchParams } }) {
        const member = findByName(data, searchParams.get('username'))
        json(res, { email: member?.emails.filter(({ primary }) => primary).map(({ valid }) => ({ valid })) ?? [] })
      },
    },
    {
      method: 'PUT',
      path: /^\/login\.json$/,
      answer({ res, body: { username, password, pw_token } }) {
        const member = findByName(data, username)
        const link = data.resetLinks.find(({ token, memberId }) => token === pw_token && memberId === member?.id)
        if (!member || !link || link.expires < Date.now()) return json(res, { token_mismatch: true })
        if (String(password).length < 8) return json(res, { errors: ['The password has less than 8 characters'] })
        member.password = password
        member.isInvited = false
        link.expires = 0
        json(res, {})
      },
    },
    {
      method: 'POST',
      path: /^\/verifyjoinnow\.json$/,
      answer({ res, body: { employee_id, date_of_birth, email, phone, password1, password2 } }) {
        const account = data.preparedAccounts.find(
          (each) =>
            each.employeeId === employee_id &&
            each.dateOfBirth === date_of_birth &&
            each.email === email &&
            digits(each.phone) === digits(phone),
        )
        if (!account) return json(res, { verifyError: 'We know nobody with these details.' })
        if (!password1 || password1 !== password2) return json(res, { verifyError: 'The two passwords differ.' })
        data.preparedAccounts.splice(data.preparedAccounts.indexOf(account), 1)
        addMember(data, {
          adminLevel: 'none',
          displayName: account.displayName,
          username: employee_id,
          email,
          password: password1,
        })
        json(res, {})
      },
    },
  ]
}
