/** A screen as server data names it. "Webview" stands for the web page at `pageData.url`. */
export type PageTarget = { pageToOpen: string; pageData?: unknown };
