using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Keeps a video ready that the player may watch for a gift.</summary>
public sealed class TR_AdsManager : CV_Singleton_SceneUnit<TR_AdsManager>
{
    // All in seconds.
    const float ShortestPause = 5, LongestPause = 300;   // between two attempts to get a video
    const float Patience = 8;                            // how long a player waits at most for a video

    public IRewardedVideo Source { get; set; } = new HouseVideo();
    public bool IsAdmobRewardLoad { get; private set; }
    Routine? _loading;

    /// <summary>
    /// Gets the next video ready, unless there is one. As long as the source has none, it is asked again after longer and longer pauses.
    /// </summary>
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

    /// <summary>
    /// Shows a video. didReward is called after its end, and once only; didShowFail when there is no video. Players who leave early get neither.
    /// </summary>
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
