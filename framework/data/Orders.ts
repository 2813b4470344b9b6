export interface OrderItem {
  name: string;
  /** The order in words, for people. */
  desc?: string;
  type?: string;
}

/** The order in which a query wants its rows. */
export class Orders {
  orderData: OrderItem[];

  constructor({ orderData = [] }: { orderData?: OrderItem[] } = {}) {
    this.orderData = orderData;
  }

  addOrder(name: string, type?: string, label?: string) {
    this.orderData.push({ name, desc: label, type });
  }

  addDesc(name: string, label?: string) {
    this.addOrder(name, 'desc', label);
  }

  addAsc(name: string, label?: string) {
    this.addOrder(name, 'asc', label);
  }

  getOrderItemModel(): OrderItem {
    return { name: '', desc: '', type: 'desc' };
  }

  toJSON() {
    return this.orderData;
  }

  toStr() {
    return JSON.stringify(this);
  }
}
