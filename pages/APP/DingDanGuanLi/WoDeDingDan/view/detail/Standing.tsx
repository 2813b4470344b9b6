import { Words } from '#/framework/components';
import { Card } from '#/pages/shared/layout/Card';

/** How things stand with an order, and since when. */
export const Standing = ({ children, since }: { children: string; since?: string | null }) => (
  <Card>
    <Words size="medium" strong>
      {children}
    </Words>
    {since && <Words quiet>{since}</Words>}
  </Card>
);

export const thanks = '感谢您在Lumeta购物，欢迎再次光临';
