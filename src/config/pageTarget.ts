/** A screen in the server's data. "Webview" stands for the web page at `pageData.url`. */
export type PageTarget = { pageToOpen: string; pageData?: unknown };
