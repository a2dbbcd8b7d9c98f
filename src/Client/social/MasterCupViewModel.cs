namespace Brinecast.Client;

// The cups: when they take place and who leads.
public class MasterCupViewModel
{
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
