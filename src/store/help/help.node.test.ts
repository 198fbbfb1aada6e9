import {getOpenScreens} from '@test/session';
import {until} from '@test/until';
import {type StartedApp, withFreshApp} from '@test/withApp';

import {getScreenKey} from '../nav/model';

let {store, creators} = {} as StartedApp;
const app = withFreshApp(started => ({store, creators} = started));

const help = () => store.getState().help;
const force = (path: string, response: object) => app.control.force({service: 'help', path, ...response});
const openArticles = () => help().articles.flatMap(({title, collapsed}) => (collapsed ? [] : title));
const loadTopics = () =>
  Promise.all([store.dispatch(creators.help.getSections()), store.dispatch(creators.help.getCategories())]);
const open = (route: 'HelpCategories' | 'ContactForm' | 'MyCoupons') => store.dispatch(creators.nav.navigate(route));

describe('the help centre', () => {
  beforeEach(async () => {
    open('HelpCategories');
    await loadTopics();
  });

  it('shows the articles of the topic that was chosen last, whichever response comes first', async () => {
    const [orders, payments] = help().categories;
    await force(`/help_center/es/categories/${orders!.id}/articles.json`, {delay_ms: 400});
    store.dispatch(creators.help.selectCategory(orders!));
    store.dispatch(creators.nav.back());
    store.dispatch(creators.help.selectCategory(payments!));

    await until(() => help().articles.length);
    await new Promise(resolve => setTimeout(resolve, 400));

    expect(help().currentCategory).toEqual(payments);
    expect(help().articles.map(({title}) => title)).toContain('¿Cómo puedo pagar?');
    expect(openArticles()).toEqual([]);
  });

  it("doesn't blame a topic for the failure of the one before it", async () => {
    const [orders, payments] = help().categories;
    await force(`/help_center/es/categories/${orders!.id}/articles.json`, {status: 500});
    store.dispatch(creators.help.selectCategory(orders!));
    await until(() => help().articlesError);

    store.dispatch(creators.help.selectCategory(payments!));

    expect(help()).toMatchObject({articlesLoading: true, articlesError: null});
  });

  it('finds articles, and opens the chosen one among those of its topic', async () => {
    await store.dispatch(creators.help.search('pizza'));
    expect(help().searchResults).toHaveLength(6);
    const found = help().searchResults.find(({title}) => title.includes('cupón'))!;
    expect(found.sectionName).toBe('Cupones y Gift Cards');

    store.dispatch(creators.help.selectResult(found));
    await until(() => help().articles.length);
    expect(getOpenScreens(store.getState().nav)).toContain('HelpArticles');
    expect(openArticles()).toEqual([found.title]);

    store.dispatch(creators.help.selectResult(found));
    expect(openArticles()).toEqual([found.title]);
    store.dispatch(creators.help.updateArticles(found));
    expect(openArticles()).toEqual([]);
  });

  it('drops a search whose text the customer has changed meanwhile', async () => {
    const search = store.dispatch(creators.help.search('pizza'));
    store.dispatch(creators.help.clearResults());
    await search;

    expect(help().searchResults).toEqual([]);
  });

  it('does nothing with a result that belongs to no listed topic', async () => {
    await store.dispatch(creators.help.search('aniversario'));
    const [result] = help().searchResults;
    expect(result).toMatchObject({title: 'Promoción de aniversario', sectionName: undefined});

    store.dispatch(creators.help.selectResult(result!));
    expect(getOpenScreens(store.getState().nav)).not.toContain('HelpArticles');
  });
});

describe('a message to the help desk', () => {
  const photo = {fileName: 'pizza & ají.jpg', data: btoa('\u00ff\u00d8photo')};
  const message = {name: 'Ana', email: 'ana@sandbox.test', description: 'Mi pizza llegó fría.'};
  const getMessage = () => (store.getState().dialog.dialogs[0]?.dialogContent as {message?: string})?.message;

  const attach = async (image: Partial<typeof photo> | null = {}, isBeingSent = false) => {
    const form = getScreenKey(store.getState().nav);
    const picked = Promise.resolve(image && {...photo, ...image});
    return store.dispatch(creators.help.sendAttachment(picked, {form, isBeingSent: () => isBeingSent}));
  };

  beforeEach(() => void open('ContactForm'));

  it('carries its photos, and stays complete until it has been sent', async () => {
    await attach();
    await attach({fileName: 'boleta.jpg'});
    await attach(null);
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

  it('closes its form under a screen that was opened meanwhile, where it could be sent again', async () => {
    const sending = store.dispatch(creators.help.submitContactForm({...message, attachments: []}));
    open('MyCoupons');
    await sending;

    expect(getOpenScreens(store.getState().nav)).toContain('MyCoupons');
    expect(getOpenScreens(store.getState().nav)).not.toContain('ContactForm');
  });

  it.each([
    ['refused', {status: 422, body: {description: 'El archivo supera los 5 MB.'}}, 'El archivo supera los 5 MB.'],
    ['answered with something else', {status: 201, body: {}}, undefined],
    ['impossible, since it has no data', undefined, undefined],
  ])('leaves out a photo whose upload is %s, and says so', async (_case, response, text) => {
    if (response) await force('/uploads.json', response);
    expect(await attach(response ? {} : {data: ''})).toBeNull();

    expect(help().attachments).toEqual([]);
    expect(store.getState().dialog.dialogs).toHaveLength(1);
    if (text) expect(getMessage()).toBe(text);
  });

  it.each([
    ['only the photos picked for it, if an earlier one was given up', false, null],
    ['only its own photos while an earlier one is being sent with a late one', true, [photo.fileName]],
  ])('has %s', async (_case, isBeingSent, expected) => {
    const upload = attach({}, isBeingSent);
    await until(() => help().attachmentLoading);
    store.dispatch(creators.nav.back());
    open('ContactForm');

    expect((await upload)?.map(({name}) => name) ?? null).toEqual(expected);
    expect(help().attachments).toEqual([]);
    expect(help().attachmentLoading).toBe(false);
  });

  it('keeps its photos when an earlier one arrives', async () => {
    const form = getScreenKey(store.getState().nav);
    store.dispatch(creators.nav.back());
    open('ContactForm');
    await attach();
    await store.dispatch(creators.help.submitContactForm({...message, attachments: []}, {form}));

    expect(help().attachments).toHaveLength(1);
    expect(getOpenScreens(store.getState().nav)).toContain('ContactForm');
  });
});
