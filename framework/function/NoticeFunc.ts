/** Busy signs, toasts and questions over every page. */
export { showModal } from '#/framework/function/showModal';
export { hideLoading, hideToast, showLoading, showToast } from '#/framework/function/toast';
export { showTimeSchemeModal } from '#/framework/function/showTimeSchemeModal';
