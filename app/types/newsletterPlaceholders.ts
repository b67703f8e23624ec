/** Stands in a newsletter's design where the list of posts goes; a design without it brings none. */
export const NEWSLETTER_LIST_PLACEHOLDER = '[NEWSLETTER_POSTS]'
export const APP_LINKS_PLACEHOLDER = '[APP_LINKS]'
