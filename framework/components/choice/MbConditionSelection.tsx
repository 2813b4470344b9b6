import { StyleSheet } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { TagsControl } from '#/framework/components/choice/TagsControl';
import { uriconfig } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import type { Row } from '#/framework/data/entity';
import { queryHelper } from '#/framework/data/queryHelper';
import { Words } from '#/framework/runtime/layout/Words';

interface ConditionProps {
  /** The rows to choose from, without a data set … */
  dataSource?: Row[];
  /** … or the model whose rows the server is asked for: all of them, or those with that value. */
  modelFilePath?: string;
  queryField?: string;
  queryValue?: unknown;
  displayField: string;
  /** The field that tells the rows apart. Where it is missing or empty, the text does. */
  valueField?: string;
  canMutilSelect?: boolean;
  /** Whether "全部" comes first. It excludes the others. */
  showAllSelect?: boolean;
  /** Gets the chosen values and their rows or, where only one can be chosen, that value and its row. */
  valueDidChange?: (values: any, rows: any) => void;
}

/** One group of conditions under its title. */
export class MbConditionSelection extends TagsControl<ConditionProps> {
  private hasFailed = false;

  componentDidMount() {
    super.componentDidMount();
    void this.getDatasFromApi();
  }

  getDatasFromApi = async () => {
    const { modelFilePath, queryField, queryValue } = this.props;
    if (!modelFilePath) return;
    const where = new queryHelper.Where();
    where.setPage(1, 100);
    if (queryField) where.eq(queryField, queryValue);
    try {
      const reply = await queryHelper.query(where, modelFilePath, undefined, { request, url: uriconfig.queryUrl });
      this.hasFailed = false;
      this.setDataSource(reply.dataPack.rows);
    } catch {
      this.hasFailed = true;
      this.forceUpdate();
    }
  };

  protected get settings() {
    const { dataSource: rows, displayField: titleField, valueField, canMutilSelect: multiSelect, showAllSelect: hasAll } = this.props;
    return { rows, titleField, valueField, multiSelect, hasAll };
  }

  protected report() {
    const { selectedItems, selectedRows } = this;
    if (this.props.canMutilSelect) this.fire('valueDidChange', selectedItems, selectedRows);
    else this.fire('valueDidChange', selectedItems[0] ?? null, selectedRows[0] ?? {});
  }

  render() {
    if (!this.hasFailed) return super.render();
    return (
      <PressArea onPress={this.getDatasFromApi} style={styles.again}>
        <Words quiet>{t('MbConditionSelection_hintReLoad')}</Words>
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({ again: { minHeight: 44, justifyContent: 'center' } });
