const env = import.meta.env

/** The hosted designer of mails and pages, a service by somebody else. A build that names none shows no previews. */
export const mailDesigner = {
  scriptUrl: (env.VITE_MAIL_DESIGNER_URL as string | undefined) ?? '',
  /** What the script calls itself in the page. */
  globalName: (env.VITE_MAIL_DESIGNER_GLOBAL as string | undefined) || 'mailDesigner',
  projectId: (env.VITE_MAIL_DESIGNER_PROJECT_ID as string | undefined) ?? '',
}
