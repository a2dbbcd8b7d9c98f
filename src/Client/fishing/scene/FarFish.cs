using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A fish of these waters that leaps far out now and then, while nothing has bitten yet.</summary>
public sealed class FarFish : Component
{
    const float Below = -0.9f;                           // the height from which it leaps, below the surface
    const float Size = 2.2f;                             // times its own size, so that it can be seen from afar

    Random _random = null!;                              // its own, so that it doesn't change the chances of the fight
    LW_InGame_Ui _page = null!;
    CV_FishJump? _fish;
    float _rest;                                         // seconds until it leaps again

    public void Init(LW_InGame_Ui page)
    {
        _page = page;
        _random = new((int)(Time.Now * 45));
        var fishes = page.tbStage.FishIndex.Select(TableData.Instance.GetFish).OfType<tb_FishEx>().ToList();
        var row = fishes[_random.Next(fishes.Count)];
        _fish = CV_PoolManager.Instance.SpawnFish(row.Index).SetParentLocalReset(Object).GetOrAddComponent<CV_FishJump>();
        _fish.easeID = row.IsBoss() ? CV_FishJump.eFishJumpType.BigFishJumpEase
            : row.IsPredator() ? CV_FishJump.eFishJumpType.MiddleFishJumpEase
            : CV_FishJump.eFishJumpType.SmallFishJumpEase;
        _fish.Object.LocalScale = new(Size * (0.8f + 0.2f * _fish.Leap.Splash));
        Rest();
    }

    /// <summary>Gives the fish's model back when the play's scene closes.</summary>
    public void Leave()
    {
        if (!_fish.IsAlive()) return;
        var model = _fish.Object;
        Tween.Kill(model);
        model.Remove(_fish);
        CV_PoolManager.Instance.DeSpawn(CV_PoolManager.ePoolMgrCategory.Fish, model);
        _fish = null;
    }

    void Rest()
    {
        _rest = 5 + 9 * _random.NextSingle();
        _fish!.Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (_fish == null || _fish.IsPlaying) return;
        _rest -= Time.Delta;
        if (_rest > 0) return;
        if (_fish.Object.ActiveSelf)
        {
            Splash("Water_Splash_");
            Rest();
        }
        else if (_page.nowStatus is >= eInGameStatus.Cast_ready and <= eInGameStatus.Bite_ready) Leap();
    }

    // Leaps at one side, where neither the lure nor the rod hides it, and towards the middle.
    void Leap()
    {
        float away = 24 + 11 * _random.NextSingle(), side = _random.Next(2) * 2 - 1;
        var fish = _fish!.Object;
        fish.SetActive(true);
        fish.LocalPosition = new(side * away * (0.1f + 0.1f * _random.NextSingle()), Below, away);
        fish.LocalAngles = new(0, -side * (70 + 40 * _random.NextSingle()), 0);
        Splash("Water_Jumping_");
        _fish.Jump();
    }

    void Splash(string kind)
    {
        var splash = _page.sea.Spawn(kind + _fish!.Leap.Splash, _fish.Object.LocalPosition with { Y = 0 }, 3);
        splash.LocalScale = new(1.6f);
    }
}
