import { double, entity, text } from '#/framework/data/entity';

/** ShengShiXianShuXing: provinces, cities and counties as a tree */
export const Regions = entity('HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/ShengShiXianShuXing', 'QKF8UNYT', 'Sql', {
  primary: [],
  fields: {
    FNUMBER: text('FNUMBER'), // Node key
    Fpid: text('Fpid'), // FNUMBER of the parent; the empty text, -1 or "-1" marks a root
    Fname: text('Fname'), // Name of the province, city or county
    Flng: double('Flng'), // Longitude
    Flat: double('Flat'), // Latitude
  },
});
