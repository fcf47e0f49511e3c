/**
 * The modals that are open, the topmost last. While there is one, the page behind is held in place: the class below does
 * that in the page's style sheet, and the offset keeps it where it was scrolled to.
 */
const MODAL_OPEN_CLASSNAME = 'modal-open';
const openModals: object[] = [];
let scrollY = 0;
let level = 0;

/** Answers how high the modal lies: above all that are open, wherever they stand in the page. */
export function addModal(modal: object) {
  if (openModals.length === 0) {
    level = 0;
    scrollY = window.scrollY;
    document.body.classList.add(MODAL_OPEN_CLASSNAME);
    document.body.style.top = `${-scrollY}px`;
  }
  openModals.push(modal);
  return ++level;
}

export function removeModal(modal: object) {
  const index = openModals.indexOf(modal);
  if (index < 0) return;
  openModals.splice(index, 1);
  if (openModals.length > 0) return;
  document.body.classList.remove(MODAL_OPEN_CLASSNAME);
  document.body.style.top = '';
  window.scrollTo(0, scrollY);
}

export function isTopmost(modal: object) {
  return openModals.at(-1) === modal;
}
