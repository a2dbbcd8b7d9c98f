namespace Brinecast.Contract;

/// <summary>Where the card of a material leads players who want more of it: to a water, or to a tab of the shop.</summary>
public class tb_ContentsConnect : BaseTable<tb_ContentsConnect>
{
    public int ItemIndex, ConnectContentsType, ShopConnect, TapConnect, StageConnect;
}
