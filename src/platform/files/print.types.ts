export type Print = {
  /**
   * Prints a document on A4, named `title`. A phone gives the URI of a PDF file to share; a browser opens its print
   * dialog, where the user saves the PDF, and gives null. The document's scripts don't run in a browser.
   */
  printHtml(html: string, title: string): Promise<string | null>;
};
