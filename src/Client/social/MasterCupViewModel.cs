using Brinecast.Contract;

namespace Brinecast.Client;

// The cups: when they take place and who leads.
public class MasterCupViewModel
{
    public List<Ranking> InGameRankings = [];            // as the last play of the cup told them

    // The one that is running, if any.
    public MasterCupScheduleDesc? GetNowMasterCupDesc() => null;
}

public class MasterCupScheduleDesc
{
    public int Idx;
    public MasterCupDecs MasterCups = new();
}

public class MasterCupDecs
{
    public int MasterCupIndex;                           // of its row
}
