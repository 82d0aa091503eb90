const schemas = {
  'xmlns:v': 'urn:schemas-microsoft-com:vml',
  'xmlns:o': 'urn:schemas-microsoft-com:office:office',
  'xmlns:w': 'urn:schemas-microsoft-com:office:word',
  'xmlns:m': 'http://schemas.microsoft.com/office/2004/12/omml',
  xmlns: 'http://www.w3.org/TR/REC-html40',
};

const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Wraps the HTML of a page into a document that Word can open. */
export const printedDocument = (name: string, content: string): string =>
  [
    `<html ${Object.entries(schemas)
      .map(([attribute, schema]) => `${attribute}="${schema}"`)
      .join(' ')}>`,
    '<head><meta http-equiv="Content-Type" content="text/html; charset=utf-8">',
    '<meta name="viewport" content="width=device-width,initial-scale=1.0">',
    `<title>${escaped(name)}.pdf</title></head>`,
    '<body style="height:100%;width:100%;margin:0;padding:0;"><div style="margin-top:160px;width:100%;">',
    `${content}</div></body></html>`,
  ].join('');
