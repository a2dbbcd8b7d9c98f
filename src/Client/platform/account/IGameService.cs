namespace Brinecast.Client;

/// <summary>
/// The player's account with the platform on which the game runs: name and picture, achievements and scores, and a slot for data that should be
/// there on the player's other devices, too. Answers come on the game's thread, maybe much later.
/// </summary>
public interface IGameService
{
    string PlayerId { get; }                             // secret: whoever knows it can log in with the account
    string PlayerName { get; }
    string PlayerImageUrl { get; }                       // the address of a picture, or the mark of one that the game has
    string PlatformTag { get; }                          // the game server's name for the platform, or "" when nobody is signed in
    bool IsLoggedIn { get; }
    bool IsGuestUser { get; }                            // the player plays without such an account, also at the next start

    void Login(Action<bool> callback);
    void LoginGuest(string uid);
    void SetGuestUser(bool isGuest);
    void Logout();
    void DeleteAccount();

    void ShowAchievementsUi();
    void UnlockAchievement(string id, Action<bool>? callback = null);            // also succeeds if it was unlocked before

    void SetDefaultLeaderboard(string leaderboardId);
    void PostScore(long score, Action<bool>? callback = null, string? leaderboardId = null);
    void ShowLeaderboardUi(string? leaderboardId = null);

    void SavedGameData(byte[] data, Action<bool> callback);
    void LoadGameData(Action<bool, byte[]?> callback);   // calls back with true and null when the slot is empty
    void DeleteGameData(Action<bool> callback);
}
