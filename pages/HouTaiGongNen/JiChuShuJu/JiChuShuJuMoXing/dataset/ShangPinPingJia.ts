import { entity, int, text } from '#/framework/data/entity';

/** ShangPinPingJia: options of all kinds of lists, such as identity documents */
export const ChoiceOptions = entity('HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/ShangPinPingJia', 'xmyMn0HF', 'Sql', {
  id: 'xmyMn0HFe747057',
  primary: ['fenumsguid'],
  fields: {
    fenumsguid: text('序号', 36),
    fscheme: text('方案名称', 30),
    fgroupid: text('分组ID', 30),
    fgroupname: text('分组名称'), // the identity document types are the group "证件类型"
    foptionname: text('项名称', 30),
    foptionvalue: text('项显示值'),
    foptionorder: int('foptionorder', 2),
  },
});
