/** Busy signs, toasts and questions over every page. */
export { showModal } from '#/framework/function/dialogs/showModal';
export { hideLoading, hideToast, showLoading, showToast } from '#/framework/function/dialogs/toast';
export { showTimeSchemeModal } from '#/framework/function/dialogs/showTimeSchemeModal';
