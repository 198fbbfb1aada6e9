import {getOpenScreens} from '../../../test/session';
import {until} from '../../../test/until';
import {withApp} from '../../../test/withApp';

const load = () => ({
  content: (require('./contentActions') as typeof import('./contentActions')).default,
  attachments: (require('./attachmentActions') as typeof import('./attachmentActions')).default,
});

type App = Awaited<ReturnType<typeof withApp<ReturnType<typeof load>>>>;

let app: App;
let {store, creators, content, attachments} = {} as ReturnType<App['restart']>;

beforeAll(async () => {
  app = await withApp('cl', load);
});

afterAll(() => app.close());

beforeEach(async () => {
  await app.clear();
  ({store, creators, content, attachments} = app.restart());
});

const help = () => store.getState().help;
const force = (path: string, response: object) => app.control.force({service: 'help', path, ...response});
const openArticles = () => help().articles.flatMap(({title, collapsed}) => (collapsed ? [] : title));
const loadTopics = () => Promise.all([content.getSections(), content.getCategories()].map(store.dispatch));
const open = (route: 'HelpCategories' | 'ContactForm') => store.dispatch(creators.nav.navigate(route));

describe('the help centre', () => {
  beforeEach(async () => {
    open('HelpCategories');
    await loadTopics();
  });

  it('shows the articles of the topic that was chosen last, whichever response comes first', async () => {
    const [orders, payments] = help().categories;
    await force(`/help_center/es/categories/${orders!.id}/articles.json`, {delay_ms: 400});
    store.dispatch(content.selectCategory(orders!));
    store.dispatch(creators.nav.back());
    store.dispatch(content.selectCategory(payments!));

    await until(() => help().articles.length);
    await new Promise(resolve => setTimeout(resolve, 400));

    expect(help().currentCategory).toEqual(payments);
    expect(help().articles.map(({title}) => title)).toContain('¿Cómo puedo pagar?');
    expect(openArticles()).toEqual([]);
  });

  it('finds articles, and opens the chosen one among those of its topic', async () => {
    await store.dispatch(content.search('pizza'));
    expect(help().searchResults).toHaveLength(6);
    const found = help().searchResults.find(({title}) => title.includes('cupón'))!;
    expect(found.sectionName).toBe('Cupones y Gift Cards');

    store.dispatch(content.selectResult(found));
    await until(() => help().articles.length);
    expect(getOpenScreens(store.getState().nav)).toContain('HelpArticles');
    expect(openArticles()).toEqual([found.title]);

    store.dispatch(content.selectResult(found));
    expect(openArticles()).toEqual([found.title]);
    store.dispatch(content.updateArticles(found));
    expect(openArticles()).toEqual([]);
  });

  it('drops a search whose text the customer has changed meanwhile', async () => {
    const search = store.dispatch(content.search('pizza'));
    store.dispatch(content.clearResults());
    await search;

    expect(help().searchResults).toEqual([]);
  });

  it('does nothing with a result that belongs to no listed topic', async () => {
    await store.dispatch(content.search('aniversario'));
    const [result] = help().searchResults;
    expect(result).toMatchObject({title: 'Promoción de aniversario', sectionName: undefined});

    store.dispatch(content.selectResult(result!));
    expect(getOpenScreens(store.getState().nav)).not.toContain('HelpArticles');
  });
});

describe('a message to the help desk', () => {
  const photo = {fileName: 'pizza & ají.jpg', data: btoa('\u00ff\u00d8photo')};
  const message = {name: 'Ana', email: 'ana@sandbox.test', description: 'Mi pizza llegó fría.'};
  const getMessage = () => (store.getState().dialog.dialogs[0]?.dialogContent as {message?: string})?.message;

  beforeEach(() => void open('ContactForm'));

  it('carries its photos, and stays complete until it has been sent', async () => {
    await store.dispatch(attachments.sendAttachment(photo));
    await store.dispatch(attachments.sendAttachment({...photo, fileName: 'boleta.jpg'}));
    expect(help().attachments.map(({name}) => name)).toEqual(['pizza & ají.jpg', 'boleta.jpg']);
    const [upload] = await app.control.received({path: '/uploads.json'});
    expect(upload!.body).toEqual({bytes: 7});

    const send = () => store.dispatch(creators.help.submitContactForm({...message, attachments: help().attachments}));
    await app.control.force({service: 'desk', status: 500, body: {error: {message: 'Intenta más tarde.'}}});
    await send();
    expect(getMessage()).toBe('Intenta más tarde.');
    expect(help().attachments).toHaveLength(2);

    const tokens = help().attachments.map(({token}) => token);
    await send();
    const tickets = await app.control.received({path: '/requests.json'});
    expect(tickets.at(-1)!.body).toMatchObject({request: {comment: {body: message.description, uploads: tokens}}});
    expect(help().attachments).toEqual([]);
    expect(getOpenScreens(store.getState().nav)).not.toContain('ContactForm');
  });

  it.each([
    ['refused', {status: 422, body: {description: 'El archivo supera los 5 MB.'}}, 'El archivo supera los 5 MB.'],
    ['answered with something else', {status: 201, body: {}}, undefined],
  ])('leaves out a photo whose upload is %s, and says so', async (_case, response, text) => {
    await force('/uploads.json', response);
    await store.dispatch(attachments.sendAttachment(photo));

    expect(help().attachments).toEqual([]);
    expect(store.getState().dialog.dialogs).toHaveLength(1);
    if (text) expect(getMessage()).toBe(text);
  });

  it("doesn't get the photo of an earlier one that was given up", async () => {
    const upload = store.dispatch(attachments.sendAttachment(photo));
    store.dispatch(creators.nav.back());
    open('ContactForm');
    await upload;

    expect(help().attachments).toEqual([]);
    expect(help().attachmentLoading).toBe(false);
  });
});
