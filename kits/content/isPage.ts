/** The text runs as a page of its own, in a frame. The editing area would tear it apart. */
export const isPage = (html: string) => html.includes('<htmlcode>')
