/** The hosted designer of mails and pages, a service by somebody else. A build that names none shows no previews. */
export const mailDesigner = {
  scriptUrl: (import.meta.env.VITE_MAIL_DESIGNER_URL as string | undefined) ?? '',
  /** What the script calls itself in the page. */
  globalName: (import.meta.env.VITE_MAIL_DESIGNER_GLOBAL as string | undefined) || 'mailDesigner',
  projectId: (import.meta.env.VITE_MAIL_DESIGNER_PROJECT_ID as string | undefined) ?? '',
}
