namespace Brinecast.Client;

// Who has videos that players may watch for a gift. All callbacks come on the game's thread.
public interface IRewardedVideo
{
    // Whether there is one to show now.
    void Load(Action<bool> callback);

    // The reward may also come after the end.
    void Show(Action rewarded, Action closed);
}
