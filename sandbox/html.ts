/*
 * Builds the sandbox's small HTML pages from one template and sends them with the right content
 * type. Each page also runs a script that reports its URL and title to the window that embeds or
 * opened it.
 */
import type {FastifyReply} from 'fastify';

const ESCAPES: Record<string, string> = {'&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;'};

/**
 * Works in a single pass, so the ampersands it inserts aren't escaped again. Single quotes stay as
 * they are: attribute values need double quotes.
 */
export const escapeHtml = (text: unknown) => String(text).replace(/[&<>"]/g, character => ESCAPES[character]!);

/**
 * Posts the page's URL to the parent window: the browser build can't read the URL of a frame served from
 * another port.
 */
const REPORT = `
const page = {source: 'sandbox', url: location.href, title: document.title};
for (const target of [parent, opener]) if (target && target !== window) target.postMessage(page, '*');`;

const STYLE = `
body {max-width: 24rem; margin: 2rem auto; padding: 0 1rem; font: 1rem sans-serif}
a, button, input {display: block; box-sizing: border-box; width: 100%; margin: 1rem 0; padding: 1rem; font: inherit;
  border: 1px solid; border-radius: .5rem; color: inherit; background: none; text-align: center}`;

/**
 * Only the title is escaped here. Callers must escape whatever text they put into body.
 */
export const renderPage = (title: string, body = '', script = '') => `<!doctype html>
<html lang="es">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>${STYLE}
</style>
</head>
<body>
<h1>${escapeHtml(title)}</h1>
${body}
<script>${REPORT}
${script}
</script>
</body>
</html>`;

export const sendPage = (reply: FastifyReply, page: string) => reply.type('text/html; charset=utf-8').send(page);
