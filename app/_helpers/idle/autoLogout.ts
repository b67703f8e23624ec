/** In ms without input, after which members are asked whether they are still there. */
export const NOTIFY_USER_AT_TIMEOUT = 29 * 60_000
/** How long they have for the answer. */
export const AUTO_LOGOUT_SECONDS = 60
/** In ms without input, after which whoever comes may be somebody else. */
export const TIME_TO_LEAVE = NOTIFY_USER_AT_TIMEOUT + AUTO_LOGOUT_SECONDS * 1000
