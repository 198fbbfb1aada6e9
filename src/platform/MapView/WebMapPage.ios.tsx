/** An iPhone always has a native map, so its app doesn't contain this page. */
const WebMapPage = () => null;

export default WebMapPage;
