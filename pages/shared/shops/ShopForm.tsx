import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { lineColor } from '#/app/colors';
import { MbRow, Words } from '#/framework/components';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { MbFormCascade, MbFormField } from '#/framework/form';
import { MbFormLookup, MbFormPictures, MbFormTime } from '#/framework/form/more';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { FormSection } from '#/pages/shared/shops/FormSection';
import { wrongPhone } from '#/pages/shared/shops/mobilePhone';

interface ShopFormProps {
  /** The data set of a shop, with `shopFields` for its fields. If it is read-only, the form only shows the shop. */
  dataset: string;
  /** The shop's size is settled already, by another shop of the member's. */
  hasSize?: boolean;
}

/** The fields in which a keeper describes his shop. */
export const ShopForm = ({ dataset, hasSize }: ShopFormProps) => (
  <>
    <FormSection title="基础信息" picture={require('#/app/resource/dpjc.png')} dataset={dataset}>
      <MbFormField field="Fname" placeholder="请输入" />
      <MbFormLookup field="FstoreType" placeholder="请选择" readonly={hasSize} />
      <MbFormPictures field="Flogo" fileNum={1} prompt="拍摄/上传图片" unit="张logo" />
    </FormSection>
    <FormSection title="店铺信息" picture={require('#/app/resource/dpxx.png')} dataset={dataset}>
      <PhoneField field="Ftel" />
      <MbRow style={styles.hours}>
        <TimeField field="FbusinessHoursStart" title="营业时间" firstOffer="09:00" />
        <Words strong style={styles.until}>
          -
        </Words>
        <TimeField field="FbusinessHoursEnd" firstOffer="21:00" />
      </MbRow>
      <MbFormCascade field="sql_address" pathLabels={['Fprovince', 'Fcity', 'FCounty']} />
      <MbFormField field="Faddress" placeholder="请输入" rowsNum={0} autoComplete="street-address" />
      <MbFormField field="Fcontent" placeholder="请输入" rowsNum={3} />
    </FormSection>
  </>
);

/** A field for a phone number. A member who leaves it empty is told at once. */
export const PhoneField = (props: ComponentProps<typeof MbFormField>) => (
  <MbFormField
    placeholder="请输入"
    keyboardType="phone-pad"
    autoComplete="tel"
    onEndEditing={(phone) => !phone && refuse(wrongPhone)}
    {...props}
  />
);

/** A time of the day. The server gets it with the day on which it was chosen. */
const TimeField = ({ title, ...field }: { field: string; title?: string; firstOffer: string }) => (
  <MbFormTime
    {...field}
    title={title}
    hiddenTitle={!title}
    direction="vertical"
    format="HH:mm"
    valueFormat={`${DateFunc.dateOf(new Date())} HH:mm:ss`}
    style={styles.time}
  />
);

const styles = StyleSheet.create({
  hours: { alignItems: 'flex-end', gap: 8, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: lineColor },
  time: { flex: 1, minHeight: 0, borderTopWidth: 0 },
  until: { paddingVertical: 10 },
});
