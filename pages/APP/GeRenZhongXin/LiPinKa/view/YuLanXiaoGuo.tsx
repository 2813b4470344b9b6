/*
 * Draws a design's picture with the chosen amount above a closing cross, from props alone; showing
 * and hiding the sheet around it is left to the page that holds it.
 */
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { CardPicture } from '#/pages/shared/giftCards/CardPicture';
import { CloseBelow } from './card/CloseBelow';

interface DesignPreviewProps {
  picture?: string | null;
  money?: string | number;
  close?: () => void;
}

/** 预览效果: the design with the value that is chosen for it. */
export default page<PageWith<{ props: DesignPreviewProps }>>({
  render() {
    const { picture, money, close } = this.props;
    return (
      <>
        <CardPicture picture={picture} money={money} />
        <CloseBelow close={close} />
      </>
    );
  },
});
