using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Stands in for the game service that a platform would have, with one account for this computer. It uses no network.</summary>
public sealed class LocalGameService : IGameService
{
    const string GuestKey = "GUEST_LOGIN", Tag = "n";
    // A server can send any achievements. These limits keep the file small, as it is read at each start.
    const int LongestId = 64, MostAchievements = 1000;

    GameAccount? _account;                               // null when nobody is signed in
    string _defaultLeaderboardId = "";

    public string PlayerId => _account?.Id ?? "";
    public string PlayerName => _account?.Name ?? "";
    public string PlayerImageUrl => _account == null ? "" : PlayerSign.Write(_account.Sign);
    public string PlatformTag => _account == null ? "" : Tag;
    public bool IsLoggedIn => _account != null;
    public bool IsGuestUser { get; private set; } = CV_PlayerPrefs.GetBool(GuestKey);

    /// <summary>Signs the player in. A guest is asked for a name and a picture; anybody else has chosen them before, and is asked nothing.</summary>
    public void Login(Action<bool> callback)
    {
        if (!IsGuestUser)
        {
            _account = GameAccount.Read();
            callback(IsLoggedIn);
            return;
        }
        CV_UiManager.Instance.SetLoading(false);         // the game waits for the player, not for a server
        FlowNavigationHelper.PushPopup<Popup_GameSignIn>(ePopupUi.Popup_GameSignIn).Open(GameAccount.Read() ?? new(), chosen =>
        {
            _account = chosen?.Write() == true ? chosen : null;
            if (chosen != null && !IsLoggedIn) NetworkService.DefaultErrorHandler(ResultCode.NotKept);
            callback(IsLoggedIn);
        });
    }

    public void LoginGuest(string uid)
    {
        _account = null;
        SetGuestUser(true);
        PlatformService.Instance.SetNewUID(uid);
    }

    public void SetGuestUser(bool isGuest)
    {
        IsGuestUser = isGuest;
        CV_PlayerPrefs.SetBool(GuestKey, isGuest);
    }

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
        if (GameAccount.Read() is { } account)
            FlowNavigationHelper.PushPopup<Popup_GameAccount>(ePopupUi.Popup_GameAccount).Open(account, showsScores);
    }

    public void UnlockAchievement(string id, Action<bool>? callback = null)
    {
        if (id.Length > LongestId || _account?.Achievements.Count >= MostAchievements) callback?.Invoke(false);
        else Change(account => account.Achievements.TryAdd(id, CV_Time.GetNowUtc()), callback);
    }

    public void SetDefaultLeaderboard(string leaderboardId) => _defaultLeaderboardId = leaderboardId;

    /// <summary>Keeps a score only if it is better than the best one so far.</summary>
    public void PostScore(long score, Action<bool>? callback = null, string? leaderboardId = null) => Change(account =>
    {
        string id = leaderboardId ?? _defaultLeaderboardId;
        if (account.Scores.TryGetValue(id, out var known) && !Leaderboard.IsBetter(id, score, known.Best)) return false;
        account.Scores[id] = new(score, CV_Time.GetNowUtc());
        return true;
    }, callback);

    // Changes the account and its file. `change` returns false when there is nothing to change; then the file isn't touched. Otherwise the change is
    // made once more on what the file says, as another game may have written it meanwhile.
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

    // Returns whether the work with the slot succeeded.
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
