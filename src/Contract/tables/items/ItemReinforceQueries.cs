namespace Brinecast.Contract;

public static class ItemReinforceQueries
{
    // The steps of a track in order: element i leads to level i + 1.
    public static tb_ItemReinforceEx[] GetItemReinforceList(this TableIndex<tb_ItemReinforceEx> table, int reinforceType) =>
        [.. table.Where(row => row.ReinforceType == reinforceType)];
}
