namespace Brinecast.Client;

/// <summary>A source of videos that players can watch for a gift. All callbacks come on the game's thread.</summary>
public interface IRewardedVideo
{
    // Gets a video ready. Calls back with false when there is none.
    void Load(Action<bool> callback);

    // Shows the video. The call of `rewarded` may also come after that of `closed`.
    void Show(Action rewarded, Action closed);
}
