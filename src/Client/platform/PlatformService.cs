namespace Brinecast.Client;

/// <summary>What the game needs from the platform on which it runs: the player's account there, and a store.</summary>
public sealed class PlatformService : CV_Singleton<PlatformService>
{
    const string UidKey = "UID";

    public IGameService Game { get; set; } = new LocalGameService();
    public IInAppPurchaser Iap { get; set; } = new TestStore();

    /// <summary>The account that this installation plays with, "" before the first login.</summary>
    public string UID { get; private set; } = EncryptedPlayerPrefs.GetString(UidKey);

    public void SetNewUID(string uid)
    {
        UID = uid;
        EncryptedPlayerPrefs.SetString(UidKey, uid);
    }

    public void DeleteUID()
    {
        UID = "";
        EncryptedPlayerPrefs.DeleteKey(UidKey);
    }

    /// <summary>
    /// Deletes what this computer keeps of the player's account: its id, settings, reminders and pictures. The id of the installation stays, as
    /// other servers may know it, too.
    /// </summary>
    public void DeleteAccountForGDPR()
    {
        DeleteUID();
        Game.DeleteAccount();
        LiveOpsWrapper.Instance.AllUnregisterLocalPush();
        CV_PlayerPrefs.DeletePlayer();
        WebTextureCacheInDisk.Forget();
    }

    public static string GetDeviceTag() => "a";
}
