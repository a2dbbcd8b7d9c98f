namespace Brinecast.Client;

// A desktop has no platform to sign in to: everybody is a guest, known by the id of the installation.
public sealed class LocalGameService : IGameService
{
    const string GuestKey = "GUEST_LOGIN";

    public bool IsAvailable => false;
    public string PlayerId => "";
    public string PlayerImageUrl => "";
    public string PlatformTag => "";
    public bool IsGuestUser { get; private set; } = EncryptedPlayerPrefs.GetBool(GuestKey);

    public void Login(Action<bool> callback) => callback(false);

    public void LoginGuest(string uid)
    {
        SetGuestUser(true);
        PlatformService.Instance.SetNewUID(uid);
    }

    public void SetGuestUser(bool isGuest) => EncryptedPlayerPrefs.SetBool(GuestKey, IsGuestUser = isGuest);
    public void ShowAchievementsUi() { }
    public void UnlockAchievement(string id) { }
}
