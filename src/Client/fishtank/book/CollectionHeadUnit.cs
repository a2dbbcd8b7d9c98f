using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The heading above a set of fishes in the book: their stars or their waters, and how many of these fishes the player has caught.
/// </summary>
public sealed class CollectionHeadUnit : Cell<CollectionHeadUnit.Set>
{
    public sealed record Set(tb_Collection Row, int Stars);

    readonly RatingViewController _ratingVc;
    readonly Label _regionNameText, _captureAmountText;

    protected override void Show(Set set)
    {
        (_ratingVc.Active, _regionNameText.Active) = (set.Stars > 0, set.Stars == 0);
        _ratingVc.SetCheck(set.Stars);
        _regionNameText.Text = CV_Localization.GetText($"Collection_Name_{set.Row.Index}", eTextCategory.Collection);
        _captureAmountText.Text = CountText(set.Row);
    }

    internal static string CountText(tb_Collection row) => $"({row.FishIndex.Count(GameIoc.CollectionViewModel.HasFish)}/{row.FishIndex.Length})";

    public override void ShowSample() => Shown = new(TableData.Instance.GetCollection(201)!, 0);
}
