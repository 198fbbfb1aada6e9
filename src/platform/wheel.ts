import type {WheelEvent} from 'react';

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/** For the page of a wide window: a mouse wheel beside the app's column scrolls what is beside it. */
export const wheelProps = {
  onWheel: ({target, currentTarget, clientY, deltaY}: WheelEvent) => {
    if (target !== currentTarget) return;
    const middle = currentTarget.getBoundingClientRect().width / 2;
    let element = document.elementFromPoint(middle, clientY);
    while (element && !scrolls(element)) element = element.parentElement;
    element?.scrollBy({top: deltaY});
  },
};
