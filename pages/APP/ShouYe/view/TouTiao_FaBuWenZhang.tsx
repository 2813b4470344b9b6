/*
 * Lets a member write an article with a title, a text, pictures and a type, and optionally show
 * the place. The fields stand in three forms, but these share one dataset and so edit the same
 * record. The type is picked from a drop-down lookup that is mapped to `Ftype` by its `Fname`. The
 * city is read from the page's state, not from the dataset.
 */
import { StyleSheet } from 'react-native';
import { quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Icon5, MbCheckBox, MbNavigationBar, MbRow, MbScrollView, Words } from '#/framework/components';
import { MbForm, MbFormField } from '#/framework/form';
import { MbFormLookup, MbFormPictures } from '#/framework/form/more';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { Articles } from '../dataset/TouTiao';
import handlers, { type PublishPage } from '../func/TouTiao_FaBuWenZhang';

/** 发布文章: a member writes for the others. */
export default page<PublishPage>({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_Eoh08JFr: {
      model: Articles,
      fields: { Ftype: { lookup: { returnFields: { Ftype: 'Fname' }, popType: 'dropDown', checkValid: true } } },
    },
  },

  // A further form here must name the same dataset, or its fields would not belong to the article
  // being written. The text is limited to 600 with its count shown, and the pictures to three.
  // Without a city in the state, the place row is just the check box, with no pin beside it.
  render() {
    const { city } = this.state;
    return (
      <>
        <MbNavigationBar title="发布文章" />
        <MbScrollView>
          <MbForm dataset="MbDataSet_Eoh08JFr">
            <MbFormField field="Ftitle" hiddenTitle placeholder="请输入标题" />
          </MbForm>
          <MbForm dataset="MbDataSet_Eoh08JFr">
            <MbFormField field="FcontentHtml" hiddenTitle rowsNum={10} placeholder="请输入具体内容" inputLimit={600} showWordCount />
            <MbFormPictures field="Fimg" hiddenTitle prompt="添加图片" fileNum={3} unit="张图片" />
          </MbForm>
          <MbForm dataset="MbDataSet_Eoh08JFr">
            <MbFormLookup field="Ftype" placeholder="请选择" />
            <MbRow style={styles.place}>
              <MbCheckBox id="MbCheckBox_DoKuHmLb" text="显示位置" style={styles.box} />
              {city && (
                <>
                  <Icon5 type="qor" name="icon-weizhi" size={16} color={quietColor} />
                  <Words quiet style={styles.city}>
                    {city}
                  </Words>
                </>
              )}
            </MbRow>
          </MbForm>
        </MbScrollView>
        <Foot>
          <MainButton id="MbGridRow_peLxKSO2" title="发布" />
        </Foot>
      </>
    );
  },
});

/**
 * `minHeight` keeps the place row equally high with and without a city, and `flexShrink` lets a
 * long city name wrap inside the row.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 4, minHeight: 52 },
  box: { alignSelf: 'center' },
  city: { flexShrink: 1 },
});
