/**
 * Holds lists of choices and states in English and Chinese, each entry under a short key. Rows are
 * written as bare triples to keep the lists readable, and `table` turns them into the objects that
 * are sent. The order within a triple matters: both texts are strings, so the type can't notice
 * when they are swapped.
 */
type Row = [key: string, english: string, chinese: string];

/**
 * The key serves as the value too: ['PS', 'Paid', '已支付'] becomes key and value PS, with Paid as
 * desc_en and 已支付 as desc_zh. Rows keep their order.
 */
function table(rows: Row[]) {
  return rows.map(([key, desc_en, desc_zh]) => ({ key, value: key, desc_en, desc_zh }));
}

/** The tables that reach the application with the dictionary file alone. */
export const dictionary = {
  CURRENT_STATUS: table([
    ['PP', 'Paying', '支付中'],
    ['PI', 'Pending payment', '等待支付'],
    ['PS', 'Paid', '已支付'],
    ['PF', 'Payment failed', '支付失败'],
    ['TP', 'Processing', '处理中'],
    ['TI', 'Under review', '审核中'],
    ['TS', 'Successful', '成功'],
    ['TF', 'Failed', '失败'],
    ['RP', 'Refunding', '退款中'],
    ['RI', 'Refund pending', '等待退款'],
    ['RS', 'Refunded', '已退款'],
    ['RF', 'Refund failed', '退款失败'],
  ]),
  JOB_SENIORITY_LIST: table([
    ['1', 'Entry level', '初级'],
    ['2', 'Experienced', '资深'],
    ['3', 'Manager', '经理'],
    ['4', 'Director or above', '总监及以上'],
  ]),
  PURPOSE_OF_ACCOUNT_LIST: table([
    ['1', 'Daily spending', '日常消费'],
    ['2', 'Travel', '旅行'],
    ['3', 'Savings', '储蓄'],
    ['4', 'Transfers to family', '汇款给家人'],
  ]),
  SOURCE_OF_FUNDS_LIST: table([
    ['1', 'Salary', '工资'],
    ['2', 'Business income', '经营收入'],
    ['3', 'Savings', '储蓄'],
    ['4', 'Investments', '投资收益'],
    ['5', 'Family support', '家庭资助'],
  ]),
  SOURCE_OF_FUNDS_COUNTRY_LIST: table([
    ['SG', 'Singapore', '新加坡'],
    ['CN', 'China', '中国'],
    ['HK', 'Hong Kong', '香港'],
    ['MY', 'Malaysia', '马来西亚'],
    ['BT', 'Bhutan (འབྲུག)', '不丹（འབྲུག）'],
  ]),
  SOURCE_OF_WEALTH_LIST: table([
    ['1', 'Employment', '受雇所得'],
    ['2', 'Business ownership', '经营企业'],
    ['3', 'Inheritance', '继承'],
    ['4', 'Property', '房产'],
    ['5', 'Investments', '投资'],
  ]),
};
