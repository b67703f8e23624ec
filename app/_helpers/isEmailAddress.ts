/** Asks the browser, whose own fields for addresses would change what is typed. Trim first: it doesn't mind blanks around. */
export function isEmailAddress(text: string) {
  const field = Object.assign(document.createElement('input'), { type: 'email', required: true, value: text })
  return field.checkValidity()
}
