/*
 * Shows the fishes of a stage by filling a fixed set of pictures and names.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Who may bite there.
public sealed class PartnerFishingWatersListItem : Cell<PartnerFishingStageDesc>
{
    readonly List<Picture> _fishes = [];
    readonly List<Label> _names = [];

    protected override void Show(PartnerFishingStageDesc stage)
    {
        var fishes = tb_PartnerFishing.Objects.Last(row => row.StageIndex == stage.Stage.Index).FishId;
        // Runs over the pictures, not the fishes: with 3 fishes and 5 pictures, the last two are
        // emptied, and fishes beyond the last picture are left out.
        for (int i = 0; i < _fishes.Count; i++)
        {
            var fish = i < fishes.Length ? TableData.Instance.GetFish(fishes[i]) : null;
            (_fishes[i].Source, _names[i].Text) = (fish?.Code ?? "", fish?.GetName() ?? "");
        }
    }

    public override void ShowSample() => Show(GameIoc.PartnerFishingViewModel.GetFishingStages()[0]);
}
