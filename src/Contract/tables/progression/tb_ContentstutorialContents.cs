/*
 * Holds what is said in the tutorials of single features, one line to a row. GetContents gathers
 * the rows of one ContentsType.
 */
namespace Brinecast.Contract;

public class tb_ContentstutorialContents : BaseTable<tb_ContentstutorialContents>
{
    public int ContentsType; // an eContentsTutorialType
    public int StoryId;
    public string NpcAni; // "0": no speaker
    public int NpcFace;
}

public static class tb_ContentstutorialContentsManager
{
    /// <summary>
    /// Keeps the order in which the table yields its rows; a type without rows gives an empty list,
    /// not null.
    /// </summary>
    public static List<tb_ContentstutorialContents> GetContents(this TableIndex<tb_ContentstutorialContents> table, int contentsType) =>
        [.. table.Where(row => row.ContentsType == contentsType)];
}
