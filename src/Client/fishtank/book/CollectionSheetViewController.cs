/*
 * Builds one flat list for the scroll view, in which each set's heading is followed by its fishes,
 * and handles picks from it. Kind decides which table rows appear and which type of heading they
 * get. The list is built when the tab opens, emptied when it closes, and built again after a
 * reward is taken.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>One tab of the fish book: the sets of one kind, each with its fishes below.</summary>
public sealed class CollectionSheetViewController : TabSheetView
{
    readonly ScrollList _scrollRect;

    /// <summary>
    /// Set this before OnActiveSheet, since Items reads it to choose the rows.
    /// </summary>
    public CollectionType Kind { get; set; }

    static CollectionViewModel Model => GameIoc.CollectionViewModel;

    public override void OnActiveSheet() => _scrollRect.Show(Items());
    public override void OnFinishSheet() => _scrollRect.Show([]);

    // Sets with a reward are sorted: first those whose reward waits, and last those whose reward was taken.
    List<object> Items()
    {
        var rows = TableData.Instance.Collection.Where(row => row.CollectionType == (int)Kind);
        // False sorts before true, hence the descending first key. With set 1 taken, 2 unfinished
        // and 3 waiting, the order becomes 3, 2, 1.
        if (Kind == CollectionType.Reward)
            rows = rows
                .OrderByDescending(row => Model.IsReceivableCollectionReward(row.Index))
                .ThenBy(row => Model.IsReceiveCompleteAchievementReward(row.Index))
                .ThenBy(row => row.Index);
        return
        [
            .. rows.SelectMany((row, i) => (object[])[Head(row, i), .. row.FishIndex.Select(TableData.Instance.GetFish).OfType<tb_FishEx>()]),
        ];

        // For Rarity the stars are the row's position, so the first row gets 1 and the table order
        // matters. Other plain headings get 0, which makes them show a name instead.
        object Head(tb_Collection row, int i) => Kind == CollectionType.Reward
            ? new CollectionRewardUnit.Set(row)
            : new CollectionHeadUnit.Set(row, Kind == CollectionType.Rarity ? i + 1 : 0);
    }

    void OnPick(object item)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // A plain heading matches neither case, so picking it only plays the sound.
        if (item is tb_Fish fish)
            FishInfomationViewController.Open(fish);
        else if (item is CollectionRewardUnit.Set set)
            Model.RequestAchievementReward(set.Row.Index).OnSuccessContinueWith(() =>
            {
                _scrollRect.Update(Items());
                CV_PopupManager.TellDone(CV_Localization.GetTextCommon("Common_Check_MailBox"));
            });
    }

    public override void ShowSample()
    {
        CollectionSample.Fill();
        Kind = CollectionType.Region;
        OnActiveSheet();
    }
}
