/** An edit of a generated file. It fails if the project's template no longer holds the text. */
const replaceText = (before, after) => file => {
  const {contents} = file.modResults;
  if (!contents.includes(before)) throw new Error(`The native project doesn't hold: ${before}`);
  file.modResults.contents = contents.replace(before, () => after);
  return file;
};

const insertBefore = (place, text) => replaceText(place, text + place);

module.exports = {insertBefore, replaceText};
