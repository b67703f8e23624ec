/** The text of an HTML text. In a document without a window no script runs and no picture is fetched. */
export const stripTags = (html: string) => new DOMParser().parseFromString(html, 'text/html').body.textContent ?? ''
