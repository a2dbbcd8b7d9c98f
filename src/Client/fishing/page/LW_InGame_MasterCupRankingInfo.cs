using Brinecast.Engine;

namespace Brinecast.Client;

// Who leads the running cup.
public sealed class LW_InGame_MasterCupRankingInfo : View
{
    public void Init() { }
    public void GoMasterCupUi() { }
}
