using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

// The fish book: all fishes by their stars, by their waters, and in the sets that pay.
public sealed class CollectionViewController : TabViewController
{
    const int Rewards = 2;

    readonly Widget notiRewardMark;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetUiTitle();
        SetMusic(true);
        var rewards = GameIoc.PlayerViewModel.FishCollectionRewardCount;
        DisposableManager.Add(this, rewards.Subscribe(count => notiRewardMark.Active = count > 0));
        SetActiveView(rewards.Value > 0 ? Rewards : 0);
        TutorialManager.Instance.CheckContentsTutorial(eContentsTutorialType.Achive);
    }

    public override void Hide()
    {
        SetMusic(false);
        DisposableManager.Dispose(this);
        CV_UiManager.Instance.topInfo.SetTopMenuTitle("");
        base.Hide();
        Next?.Invoke();
    }

    public override void OnForeground(string closedName) => SetUiTitle();
    static void SetUiTitle() => CV_UiManager.Instance.topInfo.SetTopMenuTitle(CV_Localization.GetTextCommon("Common_FishBook"));

    // The play has no music of its own while nothing bites.
    static void SetMusic(bool isOn)
    {
        if (World.Current.Scenes.Active.Name != nameof(eScene.InGame)) return;
        CV_Sound.Instance.JustStopNowBgm();
        if (isOn) CV_Sound.Instance.PlayBgm($"BGM_Theme_{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}");
    }

    public override void ShowSample()
    {
        CollectionSample.Fill();
        notiRewardMark.Active = true;
        SetActiveView(Rewards);
    }
}

// What the server could have told, for views that are looked at alone.
static class CollectionSample
{
    public static void Fill() => GameIoc.CollectionViewModel.Update(new()
    {
        fish_wrps = [.. TableData.Instance.Fish.Select((fish, i) => StageSample.Fish(fish.Index, 12345, isCaught: i % 5 != 2))],
        collections = [new() { index = 304, complete = true, complete_time = "2026-04-30 12:00:00" }, new() { index = 305, complete = true, complete_time = "2026-05-01 12:00:00", rewarded = true }],
    });
}
