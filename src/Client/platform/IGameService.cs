namespace Brinecast.Client;

// The account that the player has with the platform on which the game runs: sign-in, picture, achievements.
public interface IGameService
{
    bool IsAvailable { get; }                            // false where players have no account to sign in with
    string PlayerId { get; }
    string PlayerImageUrl { get; }
    string PlatformTag { get; }                          // what the game server calls it; "" for a guest
    bool IsGuestUser { get; }

    void Login(Action<bool> callback);
    void LoginGuest(string uid);
    void SetGuestUser(bool isGuest);
    void ShowAchievementsUi();
    void UnlockAchievement(string id);                   // also one that is unlocked already
}
