using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks those who play in Korean to agree to the privacy policy and the terms. It closes by itself when they agree to both.</summary>
public sealed class Popup_AgreeInfoObj : View
{
    static readonly string[] Files = ["AgreeData/agree_person", "AgreeData/agree_use"];

    readonly List<Popup_AgreeInfoNew> agreeInfos = [];
    readonly WaitForTask<int> _agreed = new();

    public WaitForTask<int> Open()
    {
        for (int i = 0; i < Files.Length; i++) agreeInfos[i].Open(CV_Util.ReadTextFile(Files[i]), CheckAllAgree);
        Active = true;
        return _agreed;
    }

    void CheckAllAgree()
    {
        if (!agreeInfos.TrueForAll(info => info.IsAgreed)) return;
        Active = false;
        _agreed.Finish();
    }

    public override void ShowSample() => Open();
}
