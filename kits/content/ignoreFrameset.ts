/**
 * Before the first word of a page, `frameset` takes the place of all that follows. After an element that shows something,
 * the browser ignores it, and reads on.
 */
export const ignoreFrameset = (html: string) => (/<frameset/i.test(html) ? `<embed>${html}` : html)
