using Brinecast.Contract;

namespace Brinecast.Client;

// Holds cups, and the ranking of one kind of cup. The screens don't use it: they ask MasterCupViewModel.
public sealed class MasterCupData
{
    public sealed record MasterCupInfo(MasterCup Cup);
    public sealed record MasterCupRankingInfo(Ranking Row);

    int _rankingType = -1;

    public List<MasterCupInfo> Cups { get; } = [];
    public List<MasterCupRankingInfo> Rankings { get; } = [];

    // Returns whether the ranking of this kind of cup has to be loaded, and remembers it as the kind that Rankings is about.
    public bool NeedsRanking(int type)
    {
        bool isOther = type != _rankingType;
        _rankingType = type;
        return isOther || Rankings.Count == 0;
    }
}
