using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks who plays on this computer: for a name and a picture. Players who have signed in before find their own already chosen.</summary>
public sealed class Popup_GameSignIn : NamePopup
{
    readonly List<Toggle> _signs = [];

    Action<GameAccount?>? _done;
    GameAccount _account = new();

    protected override (int, int) Limits => (CV_Define.PLAYER_NAME_MIN_CHAR, CV_Define.PLAYER_NAME_MAX_CHAR);

    public void Open(GameAccount account, Action<GameAccount?> done)
    {
        _account = account;
        _done = done;
        didOk = SignIn;
        guideText.Text = Text("Popup_InputNickName_Guide", CV_Define.PLAYER_NAME_MIN_CHAR, CV_Define.PLAYER_NAME_MAX_CHAR);
        input.Text = account.Name != "" ? account.Name : CV_DataManager.Instance.playerData.nickName;
        for (int i = 0; i < _signs.Count; i++) _signs[i].Object.GetComponentInChildren<Picture>()!.Source = PlayerSign.Pictures[i];
        _signs[Math.Clamp(account.Sign, 0, _signs.Count - 1)].On = true;
    }

    void OnSign() => CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tab);

    void SignIn(string name)
    {
        _account.Name = name;
        _account.Sign = _signs.FindIndex(sign => sign.On);
        Finish(_account);
    }

    void Finish(GameAccount? account)
    {
        var done = _done;
        _done = null;
        done?.Invoke(account);
    }

    // When the player closes the popup without an answer, the caller gets null. That waits for the next step, as an answer comes only after Hide.
    public override void Hide()
    {
        base.Hide();
        Invoke(() => Finish(null), 0);
    }

    public override void ShowSample() => Open(new() { Name = "Moss", Sign = 3 }, _ => { });
}
