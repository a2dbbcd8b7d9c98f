namespace Brinecast.Client;

// The account that the player has with the platform on which the game runs: who he is there, what he has achieved, and a slot for what should follow
// him to another installation. Answers come on the game's thread, maybe much later.
public interface IGameService
{
    string PlayerId { get; }                             // lets in whoever knows it, so it is shown nowhere
    string PlayerName { get; }
    string PlayerImageUrl { get; }                       // the address of a picture, or the mark of one that the game has
    string PlatformTag { get; }                          // what the game server calls the platform; "" for who is not signed in
    bool IsLoggedIn { get; }
    bool IsGuestUser { get; }                            // plays without such an account, also at the next start

    void Login(Action<bool> callback);
    void LoginGuest(string uid);
    void SetGuestUser(bool isGuest);
    void Logout();
    void DeleteAccount();

    void ShowAchievementsUi();
    void UnlockAchievement(string id, Action<bool>? callback = null);            // also one that is unlocked already

    void SetDefaultLeaderboard(string leaderboardId);
    void PostScore(long score, Action<bool>? callback = null, string? leaderboardId = null);
    void ShowLeaderboardUi(string? leaderboardId = null);

    void SavedGameData(byte[] data, Action<bool> callback);
    void LoadGameData(Action<bool, byte[]?> callback);   // true and null: there is none
    void DeleteGameData(Action<bool> callback);
}
