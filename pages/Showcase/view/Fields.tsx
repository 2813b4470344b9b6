/*
 * Lays out one record as four blocks of fields, with a bar above and the save button below. The
 * four forms name the same data set, so the split is a matter of looks: they edit one record
 * between them, and pageSize 1 keeps it to one. A field control names its key in the record and
 * takes the data set from the form around it. No field is given a title here; the data set
 * receives reportFields as its field definitions.
 */
import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbImage, MbNavigationBar, MbScrollView, Touchable, Words } from '#/framework/components';
import { MbForm, MbFormCascade, MbFormField, MbFormSwitch, MbTagView } from '#/framework/form';
import {
  MbFormAttachment,
  MbFormCounter,
  MbFormLookup,
  MbFormRichText,
  MbFormScore,
  MbFormTime,
} from '#/framework/form/more';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { reportFields } from '../dataset/reportFields';
import { TrialReport } from '../dataset/TrialReport';
import handlers from '../func/Fields';

/** 试用报告: a form with every kind of field. It opens with what the member saved last. */
export default page({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_myReport: { model: TrialReport, action: 'autoAction', pageSize: 1, fields: reportFields },
  },

  // The cover is a plain image and not a form field, so it names its data set itself even though
  // it stands inside a form. The foot lies outside the scroll view, which keeps the save button in
  // sight however far the member has scrolled. In the cascade, pathLabels runs from the widest
  // area to the narrowest, and its last entry is the same Fcounty that the field is bound to; a
  // change to one needs the other. In the time formats the case of the letters counts: MM is the
  // month, mm the minutes.
  render: () => (
    <>
      <MbNavigationBar
        id="MbNavigationBar_titleBar"
        title="试用报告"
        rightItems={[
          { id: 'MbNavBarItem_scanCode', title: '扫一扫', icon: { type: 'ii', name: 'scan' } },
          { id: 'MbNavBarItem_readOnly', title: '只读', icon: { type: 'ii', name: 'lock-closed-outline' } },
        ]}
      />
      <MbScrollView>
        <MbForm dataset="MbDataSet_myReport">
          <Touchable id="Touchable_newCover" accessibilityLabel="封面" style={styles.cover}>
            <MbImage
              id="MbImage_theCover"
              dataset="MbDataSet_myReport"
              field="Fcover"
              resizeMode="cover"
              style={styles.picture}
            />
            <Words quiet>选择封面</Words>
          </Touchable>
          <MbFormField id="MbFormField_headline" field="Ftitle" />
          <MbFormLookup id="MbFormLookup_theGoods" field="Fgoods" />
          <MbFormLookup id="MbFormLookup_category" field="Ftype" />
          <MbFormField id="MbFormField_sealCode" field="Fcode" placeholder="扫码或输入" />
        </MbForm>
        <MbForm dataset="MbDataSet_myReport">
          <MbFormTime id="MbFormTime_firstDay" field="Fday" format="yyyy-MM-dd" />
          <MbFormTime id="MbFormTime_reminder" field="Ftime" format="HH:mm" />
          <MbFormCounter id="MbFormCounter_eachDay1" field="Famount" minValue={1} maxValue={9} />
          <MbFormField id="MbFormField_expenses" field="Fprice" />
          <MbFormCascade id="MbFormCascade_province" field="Fcounty" pathLabels={['Fprovince', 'Fcity', 'Fcounty']} />
        </MbForm>
        <MbForm dataset="MbDataSet_myReport">
          <MbFormScore id="MbFormScore_theScore" field="Fscore" enableHalfStar={false} />
          <MbTagView id="MbTagView_itsValue" field="Feffect" />
          <MbTagView id="MbTagView_feelings" field="Ftag" />
          <MbFormField id="MbFormField_oneWords" field="Fnote" rowsNum={3} inputLimit={100} showWordCount />
          <MbFormAttachment id="MbFormAttachment_pictures" field="Fimg" fileType="image" fileNum={3} />
          <MbFormAttachment id="MbFormAttachment_theVoice" field="Fvoice" fileType="audio" fileNum={1} />
          <MbFormRichText id="MbFormRichText_mainText" field="FcontentHtml" />
        </MbForm>
        <MbForm dataset="MbDataSet_myReport">
          <MbFormField id="MbFormField_thePhone" field="Fphone" keyboardType="phone-pad" />
          <MbFormSwitch id="MbFormSwitch_isPublic" field="Fshow" openDescription="所有人" closeDescription="仅自己" />
        </MbForm>
      </MbScrollView>
      <Foot>
        <MainButton id="MbButton_saveForm" title="保存" />
      </Foot>
    </>
  ),
});

/**
 * The cover centres its children, which would leave the picture without a width of its own, hence
 * the 100%. The height then follows from aspectRatio: a width of 360 gives 180, so the space is
 * kept even before there is an image.
 */
const styles = StyleSheet.create({
  cover: { alignItems: 'center', gap: 8, paddingVertical: 16 },
  picture: { width: '100%', aspectRatio: 2, borderRadius: 8 },
});
