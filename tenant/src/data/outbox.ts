/** What the tenant has mailed, as far as anybody has to know. */
export type Mail = { to: string } & (
  | { kind: 'newPassword'; link: string }
  | { kind: 'invitation'; link: string; rooms: string[] }
  | { kind: 'report'; name: string }
  | { kind: 'newsletter'; subject: string; html: string }
)
