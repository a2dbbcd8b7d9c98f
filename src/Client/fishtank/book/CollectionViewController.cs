using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>The fish book, with three tabs: fishes by stars, by waters, and in the sets that have a reward.</summary>
public sealed class CollectionViewController : TabViewController
{
    const int Rewards = 2;                               // the index of the tab with the sets that have a reward

    readonly Widget notiRewardMark;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        PartnerTheme.PlayAtSea();
        var rewards = GameIoc.PlayerViewModel.FishCollectionRewardCount;
        DisposableManager.Add(this, rewards.Subscribe(count => notiRewardMark.Active = count > 0));
        SetActiveView(rewards.Value > 0 ? Rewards : 0);
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.Achive);
    }

    public override void Hide()
    {
        DisposableManager.Dispose(this);
        base.Hide();
        Next?.Invoke();
    }

    public override void ShowSample()
    {
        CollectionSample.Fill();
        notiRewardMark.Active = true;
        SetActiveView(Rewards);
    }
}

/// <summary>A made-up reply of the server about the fish book, which views show in ShowSample.</summary>
static class CollectionSample
{
    public static void Fill() => GameIoc.CollectionViewModel.Update(new()
    {
        fish_wrps = [.. TableData.Instance.Fish.Select((fish, i) => StageSample.Fish(fish.Index, 12345, isCaught: i % 5 != 2))],
        collections =
        [
            new() { index = 304, complete = true, complete_time = "2026-04-30 12:00:00" },
            new() { index = 305, complete = true, complete_time = "2026-05-01 12:00:00", rewarded = true },
        ],
    });
}
