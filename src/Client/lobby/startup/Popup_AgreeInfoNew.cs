using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>One of the two documents to which those who play in Korean have to agree at the first start.</summary>
public sealed class Popup_AgreeInfoNew : View
{
    const float TimeToThink = 0.2f;                      // seconds in which the player can take the check mark back before it counts

    readonly Label _explainLabel;
    readonly Widget _checkMark;
    Action _changed = null!;

    public bool IsAgreed => _checkMark.Active;

    public void Open(string explain, Action changed)
    {
        _explainLabel.Text = explain;
        _changed = changed;
        _checkMark.Active = false;
    }

    void OnClickConfirm()
    {
        _checkMark.Active = !_checkMark.Active;
        Invoke(_changed, TimeToThink);
    }
}
