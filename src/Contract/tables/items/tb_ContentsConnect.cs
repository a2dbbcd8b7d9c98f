namespace Brinecast.Contract;

public class tb_ContentsConnect : BaseTable<tb_ContentsConnect>
{
    public int ItemIndex, ConnectContentsType, ShopConnect, TapConnect, StageConnect;
}
