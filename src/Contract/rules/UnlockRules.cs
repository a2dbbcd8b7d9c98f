namespace Brinecast.Contract;

public static class UnlockRules
{
    public static bool IsOpen(TableSet tables, CV_ProjectInformation build, CV_Enum.eContentsUnlockCode content, int playerLevel) =>
        build.OpensAllContents || playerLevel >= LevelFor(tables, content);

    /// <summary>The player's level from which a content is open; 0 for what is always open.</summary>
    public static int LevelFor(TableSet tables, CV_Enum.eContentsUnlockCode content) =>
        tables.Contentsunlock.FirstOrDefault(row =>
            row.ContentsCode == (int)content
            && row.ContentsUnlockCondType == (int)CV_Enum.eContentsUnlockCondType.PlayerLevel)?.ContentsUnlockCondCount ?? 0;
}
