import { getRestClient } from '~/_helpers/getRestClient'

/** Whether the member has confirmed their email address. */
export async function hasValidEmail(username: string): Promise<boolean> {
  const { email } = await getRestClient().get(`/validate/0/login.json?username=${encodeURIComponent(username)}`)
  return email?.[0]?.valid === true
}

/** Has another link mailed that leads to this form. */
export const mailNewLink = (username: string) =>
  getRestClient().get(`/login.json?email=${encodeURIComponent(username)}&send_pw_reset_email=1`)
