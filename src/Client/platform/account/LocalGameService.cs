namespace Brinecast.Client;

// Stands in for the game service that a platform would have: one account for this computer. It asks nobody on the net.
public sealed class LocalGameService : IGameService
{
    const string GuestKey = "GUEST_LOGIN", Tag = "n";
    const int LongestId = 64, MostAchievements = 1000;               // a server may name any, and the file is read at each start

    GameAccount? _account;                               // of who is signed in
    string _defaultLeaderboardId = "";

    public string PlayerId => _account?.Id ?? "";
    public string PlayerName => _account?.Name ?? "";
    public string PlayerImageUrl => _account == null ? "" : PlayerSign.Write(_account.Sign);
    public string PlatformTag => _account == null ? "" : Tag;
    public bool IsLoggedIn => _account != null;
    public bool IsGuestUser { get; private set; } = CV_PlayerPrefs.GetBool(GuestKey);

    // Who was signed in before still is. A guest is asked who he is.
    public void Login(Action<bool> callback)
    {
        if (!IsGuestUser)
        {
            _account = GameAccount.Read();
            callback(IsLoggedIn);
            return;
        }
        CV_UiManager.Instance.SetLoading(false);         // it is the player's turn
        FlowNavigationHelper.PushPopup<Popup_GameSignIn>(ePopupUi.Popup_GameSignIn).Open(GameAccount.Read() ?? new(), chosen =>
        {
            _account = chosen?.Write() == true ? chosen : null;
            callback(IsLoggedIn);
        });
    }

    public void LoginGuest(string uid)
    {
        _account = null;
        SetGuestUser(true);
        PlatformService.Instance.SetNewUID(uid);
    }

    public void SetGuestUser(bool isGuest) => CV_PlayerPrefs.SetBool(GuestKey, IsGuestUser = isGuest);

    public void Logout()
    {
        _account = null;
        SetGuestUser(false);
    }

    public void DeleteAccount()
    {
        if (IsLoggedIn) GameAccount.Delete();
        Logout();
    }

    // ---- achievements and scores ----

    public void ShowAchievementsUi() => Show(showsScores: false);
    public void ShowLeaderboardUi(string? leaderboardId = null) => Show(showsScores: true);

    static void Show(bool showsScores)
    {
        if (GameAccount.Read() is { } account) FlowNavigationHelper.PushPopup<Popup_GameAccount>(ePopupUi.Popup_GameAccount).Open(account, showsScores);
    }

    public void UnlockAchievement(string id, Action<bool>? callback = null)
    {
        if (id.Length > LongestId || _account?.Achievements.Count >= MostAchievements) callback?.Invoke(false);
        else Change(account => account.Achievements.TryAdd(id, CV_Time.GetNowUtc()), callback);
    }

    public void SetDefaultLeaderboard(string leaderboardId) => _defaultLeaderboardId = leaderboardId;

    // The best one stays.
    public void PostScore(long score, Action<bool>? callback = null, string? leaderboardId = null) => Change(account =>
    {
        string id = leaderboardId ?? _defaultLeaderboardId;
        if (account.Scores.TryGetValue(id, out var known) && !Leaderboard.IsBetter(id, score, known.Best)) return false;
        account.Scores[id] = new(score, CV_Time.GetNowUtc());
        return true;
    }, callback);

    // What is known already needs no file.
    void Change(Func<GameAccount, bool> change, Action<bool>? callback)
    {
        bool isKept = _account != null;
        if (_account != null && change(_account))
        {
            _account = GameAccount.Read() is { } now && now.Id == _account.Id ? now : _account;
            change(_account);
            isKept = _account.Write();
        }
        callback?.Invoke(isKept);
    }

    // ---- the slot ----

    public void SavedGameData(byte[] data, Action<bool> callback) => callback(Try(() => GameAccount.WriteSlot(data)));
    public void DeleteGameData(Action<bool> callback) => callback(Try(GameAccount.DeleteSlot));

    public void LoadGameData(Action<bool, byte[]?> callback)
    {
        byte[]? data = null;
        callback(Try(() => data = GameAccount.ReadSlot()), data);
    }

    bool Try(Action work)
    {
        if (!IsLoggedIn) return false;
        try { work(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warning($"The saved slot can't be used: {e.Message}");
            return false;
        }
        return true;
    }
}
