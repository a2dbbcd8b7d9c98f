using Brinecast.Contract;
using static Brinecast.Art.Maths;

namespace Brinecast.Art;

/// <summary>What shops show: currencies in heaps that tell how much one gets, the banners of their pages, and the tags on products.</summary>
static class Goods
{
    const int White = 0xffffff, Gold = 0xffc62e, Red = 0xff5a5f, Green = 0x62cf5a, Wood = 0xc98346, Blue = 0x3aa0f0, Violet = 0xa97bff;

    /// <summary>
    /// What stands for a product in the shop: the name of a picture for a single item, or the model of a heap for a currency. The more products of
    /// the same tab bring less of it, the larger the heap.
    /// </summary>
    public static (string? Name, Action<Clay>? Model) Product(int product)
    {
        if (TableSet.Published.GetProductList(product) is not { } row) return default;
        if (row.ItemType != 0)
            return (row.ItemIndex >= CV_Define.FIRST_PARTNER_ITEM_INDEX ? $"Partner_Item_{row.ItemIndex}" : $"Item_{row.ItemIndex}", null);
        int smaller = TableSet.Published.ProductList
            .Where(other => other.ItemType == 0 && other.ItemIndex == row.ItemIndex
                && other.TapIndex == row.TapIndex && other.ItemCount < row.ItemCount)
            .DistinctBy(other => other.ItemCount)
            .Count();
        return (null, Heap(row.ItemIndex, smaller));
    }

    /// <summary>A heap of a currency: three pieces for size 0, a tub full for 1 and a chest full for 2 and above.</summary>
    public static Action<Clay>? Heap(int currency, int size)
    {
        if (ItemModels.Find(currency) is not { } piece) return null;
        return c =>
        {
            if (size == 0)
                foreach (var (x, y, z, turn) in new[] { (0.02f, 0.42f, -0.3f, 6f), (-0.42f, -0.3f, 0f, 14f), (0.44f, -0.34f, 0.25f, -12f) })
                    c.At(x, y, z, piece, turnZ: turn, scale: 0.56f);
            else
            {
                float width = size == 1 ? 0.5f : 0.78f;
                int lowest = size == 1 ? 3 : 4, i = 0;               // pieces in the lowest row; each above has one less
                for (int row = 0; row < 3; row++)
                    for (int place = 0; place < lowest - row; place++, i++)
                        c.At((place - (lowest - row - 1) / 2f) * width * 2 / lowest * 0.98f, 0.02f + row * 0.34f, 0.12f * (1 - row) + 0.04f * (i % 2),
                            piece, turnZ: 22 * Hash(i, currency) - 11, scale: 0.38f);
                if (size == 1)
                    c.Turned(Blue, (0.56f, -0.92f), (0.78f, 0.02f))
                        .Turned(White, (0.82f, -0.02f), (0.84f, 0.14f), (0.72f, 0.14f), (0.72f, 0.1f))
                        .Turned(0x1f78c8, (0.72f, 0.1f), (0, 0.02f));
                else
                    c.Box(0, -0.48f, 0, 1.9f, 0.86f, 1.05f, 0.08f, Wood).Box(0, -0.06f, 0, 1.96f, 0.16f, 1.12f, 0.05f, Gold)
                        .Box(-0.64f, -0.48f, 0, 0.2f, 0.92f, 1.12f, 0.04f, Gold).Box(0.64f, -0.48f, 0, 0.2f, 0.92f, 1.12f, 0.04f, Gold)
                        .Box(0, -0.26f, 0.56f, 0.34f, 0.4f, 0.12f, 0.06f, 0xffe27a);
            }
        };
    }

    /// <summary>The banner of a shop's page: three things, side by side as on a counter, that tell what is sold there.</summary>
    public static Action<Clay> Display(ShopType category) => c =>
    {
        Action<Clay>?[] goods = category switch
        {
            ShopType.Package => [ItemModels.Find(5801), ItemModels.Find(5803), ItemModels.Find(5802)],
            ShopType.Currency => [Heap(6101, 1), Heap(6201, 2), Heap(6301, 1)],
            ShopType.Supply => [ItemModels.Find(4003), ItemModels.Find(2005), ItemModels.Find(4007)],
            ShopType.PartnerItem => [Icons.All["heart"], Icons.All["gift"], ItemModels.Find(5311)],
            _ => [ItemModels.Find(5001), ItemModels.Find(5007), ItemModels.Find(5003)],
        };
        for (int i = 0; i < goods.Length; i++)
            if (goods[i] is { } model) c.At((i - 1) * 0.68f, 0, (1 - i) * 0.25f, model, scale: 0.33f);
    };

    /// <summary>
    /// A tag on a product: 1 is a star for what many buy, 2 a percent sign for a bargain, 3 an exclamation mark for what is new, others a star.
    /// </summary>
    public static Action<Clay> Tag(int tag) => c =>
    {
        var colour = (Rgb)new[] { Red, Green, Blue, Violet, Gold }[(tag + 4) % 5];
        c.Cushion(White, 0.14f, a => 0.98f + 0.05f * MathF.Cos(a * 14), 0.2f)
            .At(0, 0, 0.1f, s => s.Cushion(colour, 0.16f, a => 0.84f + 0.05f * MathF.Cos(a * 14), 0.3f));
        c.At(0, -0.02f, 0.26f, s =>
        {
            if (tag == 2) s.Tube(White, 0.07f, 0.07f, V(-0.3f, -0.36f), V(0.3f, 0.36f)).Cross(-0.3f, 0.26f).Cross(0.3f, -0.26f);
            else if (tag == 3) s.Tube(White, 0.1f, 0.1f, V(0, 0.42f), V(0, -0.1f)).Ball(0, -0.38f, 0, 0.13f, 0.13f, 0.1f, White);
            else s.Cushion(White, 0.1f, Clay.Star(0.5f, 0.26f), 0.5f);
        });
    };

    static Clay Cross(this Clay c, float x, float y) =>
        c.Tube(White, 0.065f, 0.065f, Circle(x, y, 0, 0.13f, 12));
}
