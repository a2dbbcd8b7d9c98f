using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Holds cups, and the ranking of one kind of cup. The screens don't use it: they ask MasterCupViewModel.</summary>
public sealed class MasterCupData
{
    public sealed record MasterCupInfo(MasterCup Cup);
    public sealed record MasterCupRankingInfo(Ranking Row);

    int _rankingType = -1;

    public List<MasterCupInfo> Cups { get; } = [];
    public List<MasterCupRankingInfo> Rankings { get; } = [];

    /// <summary>Returns whether the ranking of this kind of cup has to be loaded, and remembers it as the kind that Rankings is about.</summary>
    public bool NeedsRanking(int type)
    {
        bool isOther = type != _rankingType;
        _rankingType = type;
        return isOther || Rankings.Count == 0;
    }
}
