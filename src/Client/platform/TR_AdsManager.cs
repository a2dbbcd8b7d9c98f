using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

// Keeps a video ready that the player may watch for a gift.
public sealed class TR_AdsManager : CV_Singleton_SceneUnit<TR_AdsManager>
{
    const float ShortestPause = 5, LongestPause = 300, Patience = 8;      // seconds

    public IRewardedVideo Source { get; set; } = new HouseVideo();
    public bool IsAdmobRewardLoad { get; private set; }
    Routine? _loading;

    // Who has none for us is asked less and less often.
    public void RequestGoogleAdmob()
    {
        if (!IsAdmobRewardLoad && _loading is not { IsDone: false }) _loading = StartRoutine(CoLoad());
    }

    IEnumerator CoLoad()
    {
        for (float pause = ShortestPause; ; pause = Math.Min(pause * 2, LongestPause))
        {
            var answer = new WaitForTask<bool>();
            Source.Load(answer.Finish);
            yield return answer;
            IsAdmobRewardLoad = answer.ReturnValue;
            if (IsAdmobRewardLoad) yield break;
            yield return Wait.RealSeconds(pause);
        }
    }

    // The reward comes once for each viewing, and not before its end. Who leaves early gets nothing and hears nothing.
    public void Show(Action didReward, Action didShowFail) => StartRoutine(CoShow(didReward, didShowFail));

    IEnumerator CoShow(Action didReward, Action didShowFail)
    {
        RequestGoogleAdmob();
        double latest = Time.RealNow + Patience;
        yield return Wait.Until(() => IsAdmobRewardLoad || Time.RealNow > latest);
        if (!IsAdmobRewardLoad)
        {
            didShowFail();
            yield break;
        }
        IsAdmobRewardLoad = false;
        var (isRewarded, isClosed) = (false, false);
        Source.Show(() =>
        {
            if (isRewarded) return;
            isRewarded = true;
            if (isClosed) didReward();
        }, () =>
        {
            if (isClosed) return;
            isClosed = true;
            RequestGoogleAdmob();
            if (isRewarded) didReward();
        });
    }
}
