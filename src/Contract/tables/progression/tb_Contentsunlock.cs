namespace Brinecast.Contract;

public class tb_Contentsunlock : BaseTable<tb_Contentsunlock>
{
    public int ContentsCode; // an eContentsUnlockCode
    public int ContentsUnlockCondType, ContentsUnlockCondCount; // type 1: the player's level
}
